import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { CardSection } from '@/components/layout/CardSection';
import { OdometerSection } from '@/components/inputs/OdometerSection';
import { StepCard } from '@/components/layout/StepCard';

import { TwoButtonsWithIcon } from './TwoButtonsWithIcon';

type Props = {
  value: string;
  onChangeValue: (reading: string) => void;
  lastReading: number | string;
  /** Whether there is a trailer. */
  isTrue: boolean;
  setIsTrue: (hasTrailer: boolean) => void;
  /** Which of the two questions are asked. */
  isTrailerActive: boolean;
  isOdoMeterReadingActive: boolean;
};

/** How much lower the questions stand without a trailer. */
const lowered = 100;

/** Space above the questions. It shrinks for the keyboard: otherwise the last question couldn't be scrolled to. */
function RoomAbove({ isOpen }: { isOpen: boolean }) {
  const [maxHeight] = useState(() => new Animated.Value(isOpen ? lowered : 0));
  useEffect(() => {
    const slide = Animated.timing(maxHeight, {
      toValue: isOpen ? lowered : 0,
      duration: 200,
      useNativeDriver: false,
    });
    slide.start();
    return () => slide.stop();
  }, [maxHeight, isOpen]);
  return <Animated.View style={[styles.room, { maxHeight }]} />;
}

/** The questions of this step. Without a trailer they stand lower, nearer to the thumb. */
export function OdoMeterReading({
  value,
  onChangeValue,
  lastReading,
  isTrue,
  setIsTrue,
  isTrailerActive,
  isOdoMeterReadingActive,
}: Props) {
  return (
    <>
      <RoomAbove isOpen={!isTrue} />
      <StepCard>
        {isOdoMeterReadingActive && (
          <OdometerSection
            value={value}
            onChangeValue={onChangeValue}
            lastReading={`Last Odometer Reading : ${lastReading}`}
            // Opens the keyboard at once: there is nothing else to do first.
            autoFocus={!value}
          />
        )}
        {isTrailerActive && (
          <CardSection title="Do you have a trailer?">
            <TwoButtonsWithIcon isTrue={isTrue} setIsTrue={setIsTrue} />
          </CardSection>
        )}
      </StepCard>
    </>
  );
}

const styles = StyleSheet.create({ room: { flexGrow: 1 } });
