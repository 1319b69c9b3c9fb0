import { StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, heightRatio, shadows, widthRatio } from '@/theme';

import { Speedometer } from './Speedometer';

/** A round gauge with its level in figures. */
export const SpeedoMeterComponent = ({ value = 0 }: { value?: number }) => (
  <View style={styles.gauge}>
    <RatioImage source={images.speedoMeterPoints} style={styles.dial} />
    <View style={styles.needle}>
      <Speedometer value={value} size={needleSize} />
    </View>
    <ThemedText fontFamily={fonts.ltbold} fontSize={16} style={styles.level}>
      {`${value}%`}
    </ThemedText>
  </View>
);

const size = widthRatio(36);
/** In proportion to the dial, about whose middle the needle turns: 150 on a window of 390. */
const needleSize = widthRatio(38.5);

const styles = StyleSheet.create({
  gauge: {
    ...shadows[4],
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
