import { StyleSheet } from 'react-native';

import { images } from '@/assets/images';
import { CardSection } from '@/components/layout/CardSection';
import { RatioImage } from '@/components/media/RatioImage';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, fonts, KeyboardType } from '@/theme';
import { removeSpecialCharacters } from '@/utils/texts';

import { InputWidget } from './InputWidget';

type Props = {
  /** Digits only. */
  value: string;
  onChangeValue: (reading: string) => void;
  /** The last reading, as a sentence. */
  lastReading: string;
  autoFocus?: boolean;
};

/** The part of a card that asks for the odometer. The digits are large enough to be compared at arm's length. */
export const OdometerSection = ({ value, onChangeValue, lastReading, autoFocus }: Props) => (
  <CardSection title="Odometer Reading">
    <InputWidget
      accessibilityLabel="Odometer Reading"
      placeholder="Enter Odometer Reading"
      keyboardType={KeyboardType.numberPad}
      autoFocus={autoFocus}
      width={80}
      height={8}
      fontSize={value ? 30 : 17}
      leftElement={<RatioImage source={images.vehicleChecks.readingList} w={8} h={8} />}
      value={value}
      onChangeText={text => onChangeValue(removeSpecialCharacters(text) ?? '')}
      style={value ? styles.reading : undefined}
    />
    <ThemedText color={colors.textGrey} textAlign="right">
      {lastReading}
    </ThemedText>
  </CardSection>
);

const styles = StyleSheet.create({
  reading: { fontFamily: fonts.ltHeavy, letterSpacing: 1 },
});
