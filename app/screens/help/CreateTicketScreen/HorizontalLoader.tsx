import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, radius, shadows, widthRatio } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { CrossBtn2 } from './CrossBtn2';

type Props = {
  isLoading: boolean;
  /** In percent. */
  progress?: number;
  onCancel?: () => void;
};

/** A bar over the whole screen that shows how much of an upload is through. */
export function HorizontalLoader({ isLoading, progress, onCancel }: Props) {
  if (!isLoading) return null;
  return (
    <View style={styles.cover}>
      <View style={styles.bar}>
        <ActivityIndicator color={colors.primary} />
        <ThemedText style={styles.text}>{`${progress ? `${progress}%` : ''} Please wait... `}</ThemedText>
        {onCancel && <CrossBtn2 onPress={onCancel} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bar: {
    ...shadows[8],
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    width: widthRatio(93),
    padding: widthRatio(4),
    borderWidth: 1,
    borderColor: hexToRgba(colors.borderGrey2, 0.2),
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  text: { flex: 1 },
});
