import { Animated, StyleSheet } from 'react-native';

import { images } from '@/assets/images';
import { RatioImage } from '@/components/atoms/RatioImage';
import { ThemedText } from '@/components/atoms/ThemedText';
import { InputWidget } from '@/components/molecules/InputWidget';
import { useSlide } from '@/hooks/useSlide';
import { colors, fonts, KeyboardType } from '@/theme';
import { removeSpecialCharacters } from '@/utils/texts';

import { CardSection } from '../CardSection';
import { StepCard } from '../StepCard';
import { TwoButtonsWithIcon } from './TwoButtonsWithIcon';

type Props = {
  value: string;
  onChangeValue: (reading: string) => void;
  lastReading: number | string;
  /** Whether there is a trailer. */
  isTrue: boolean;
  setIsTrue: (hasTrailer: boolean) => void;
  /** What is asked. */
  isTrailerActive: boolean;
  isOdoMeterReadingActive: boolean;
};

/** The questions of the step. Without a trailer they lie lower, nearer to the thumb. */
export function OdoMeterReading({
  value,
  onChangeValue,
  lastReading,
  isTrue,
  setIsTrue,
  isTrailerActive,
  isOdoMeterReadingActive,
}: Props) {
  const rise = useSlide(isTrue, undefined, 200);
  const translateY = rise.interpolate({ inputRange: [0, 1], outputRange: [100, 0] });

  return (
    <Animated.View style={{ transform: [{ translateY }] }}>
      <StepCard>
        {isOdoMeterReadingActive && (
          <CardSection title="Odometer Reading">
            <InputWidget
              accessibilityLabel="Odometer Reading"
              placeholder="Enter Odometer Reading"
              keyboardType={KeyboardType.numberPad}
              // Nothing else can be done here first.
              autoFocus={!value}
              width={80}
              height={8}
              fontSize={value ? 30 : 17}
              leftElement={<RatioImage source={images.vehicleChecks.readingList} w={8} h={8} />}
              value={value}
              onChangeText={text => onChangeValue(removeSpecialCharacters(text) ?? '')}
              style={value ? styles.reading : undefined}
            />
            <ThemedText color={colors.textGrey} textAlign="right">
              {`Last Odometer Reading : ${lastReading}`}
            </ThemedText>
          </CardSection>
        )}
        {isTrailerActive && (
          <CardSection title="Do you have a trailer?">
            <TwoButtonsWithIcon isTrue={isTrue} setIsTrue={setIsTrue} />
          </CardSection>
        )}
      </StepCard>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  reading: { fontFamily: fonts.ltHeavy, letterSpacing: 1 },
});
