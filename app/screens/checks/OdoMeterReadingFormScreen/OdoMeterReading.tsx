import { Animated } from 'react-native';

import { CardSection } from '@/components/layout/CardSection';
import { OdometerSection } from '@/components/inputs/OdometerSection';
import { StepCard } from '@/components/layout/StepCard';
import { useSlide } from '@/hooks/useSlide';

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
          <OdometerSection
            value={value}
            onChangeValue={onChangeValue}
            lastReading={`Last Odometer Reading : ${lastReading}`}
            // Nothing else can be done here first.
            autoFocus={!value}
          />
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
