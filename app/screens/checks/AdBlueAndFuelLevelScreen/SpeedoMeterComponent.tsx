import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, heightRatio, shadows, widthRatio } from '@/theme';

import { Speedometer } from './Speedometer';

/** A round gauge with a percentage. Until a level is set, it doesn't show 0. */
export const SpeedoMeterComponent = ({ value }: { value?: number }) => (
  <View style={styles.gauge}>
    <RatioImage source={images.speedoMeterPoints} style={styles.dial} />
    <View style={styles.needle}>
      <Speedometer value={value ?? 0} size={needleSize} />
    </View>
    <ThemedText fontFamily={fonts.ltbold} fontSize="lead" style={styles.level}>
      {value === undefined ? '–' : `${value}%`}
    </ThemedText>
  </View>
);

const size = widthRatio(36);
/** Fits the dial, whose middle the needle turns around. */
const needleSize = widthRatio(38.5);

const styles = StyleSheet.create({
  gauge: {
    ...shadows[4],
    // The square in which the needle turns reaches over the slider.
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
