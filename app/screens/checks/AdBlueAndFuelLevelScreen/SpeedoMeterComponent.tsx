import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, heightRatio, shadows, widthRatio } from '@/theme';

import { Speedometer } from './Speedometer';

/** A round gauge with its level in figures. One that nobody has set yet doesn't read as empty. */
export const SpeedoMeterComponent = ({ value }: { value?: number }) => (
  <View style={styles.gauge}>
    <RatioImage source={images.speedoMeterPoints} style={styles.dial} />
    <View style={styles.needle}>
      <Speedometer value={value ?? 0} size={needleSize} />
    </View>
    <ThemedText fontFamily={fonts.ltbold} fontSize={16} style={styles.level}>
      {value === undefined ? '–' : `${value}%`}
    </ThemedText>
  </View>
);

const size = widthRatio(36);
/** In proportion to the dial, about whose middle the needle turns: 150 on a window of 390. */
const needleSize = widthRatio(38.5);

const styles = StyleSheet.create({
  gauge: {
    ...shadows[4],
    // The needle turns in a square that reaches over the slider.
    pointerEvents: 'none',
    alignSelf: 'center',
    alignItems: 'center',
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: colors.white,
  },
  dial: { position: 'absolute', top: 5, width: widthRatio(34), height: widthRatio(26) },
  needle: { position: 'absolute', top: 0 },
  level: { position: 'absolute', bottom: heightRatio(2) },
});
