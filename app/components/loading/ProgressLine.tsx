import { StyleSheet, View } from 'react-native';

import { colors, heightRatio, widthRatio } from '@/theme';

type Props = {
  /** What is on its way, for those who can't see the line. */
  label: string;
  /** 0 to 100. */
  value: number;
  bgColor?: string;
};

export const ProgressLine = ({ label, value, bgColor = colors.primary }: Props) => (
  <View
    role="progressbar"
    aria-label={label}
    aria-valuenow={value}
    aria-valuemin={0}
    aria-valuemax={100}
    style={styles.track}
  >
    <View style={[styles.fill, { width: `${value}%`, backgroundColor: bgColor }]} />
  </View>
);

const styles = StyleSheet.create({
  track: {
    width: '100%',
    height: heightRatio(0.8),
    borderRadius: widthRatio(1),
    overflow: 'hidden',
    backgroundColor: colors.primaryRGBA,
  },
  fill: { height: '100%' },
});
