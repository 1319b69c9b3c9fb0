import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { CardModal } from '@/components/dialogs/CardModal';
import { useTurn } from '@/hooks/useTurn';
import { colors, fonts, gap, radius, shadows, spacing, widthRatio } from '@/theme';

import { SlideClockIn } from './SlideClockIn';
import { useClock } from './useClock';
import { useTimer } from './useTimer';

const ElapsedTime = ({ since }: { since: number }) => (
  <ThemedText accessibilityRole="timer" color={colors.white} fontFamily={fonts.ltHeavy} fontSize="heading">
    {useTimer(since)}
  </ThemedText>
);

/** Clocks the driver in and out, and shows the time since then. */
export function ClockHours({ driverId, driverName }: { driverId: number; driverName: string }) {
  const clock = useClock(driverId, driverName);
  const { clockedInAt, isClockingIn, clockOutStep } = clock;
  const hasClockedIn = clockedInAt !== undefined || isClockingIn;
  // What opens by itself waits until this is answered.
  useTurn(clockOutStep !== undefined);

  return (
    <>
      {clock.retry && (
        <LoadFailure isLine title="Your clock hours could not be loaded" onRefresh={clock.retry} />
      )}
      <View style={styles.card}>
        {hasClockedIn ? (
          <View style={styles.running}>
            <View style={styles.left}>
              <ThemedText fontFamily={fonts.ltHeavy}>Timer Started - In Progress</ThemedText>
              <ButtonWidget
                bg={colors.red3}
                borderRadius={3}
                fontSize="lead"
                fontFamily={fonts.ltHeavy}
                isDisabled={isClockingIn}
                onPress={clock.askToClockOut}
              >
                Clock out
              </ButtonWidget>
            </View>
            <View style={styles.badge}>
              {clockedInAt === undefined ? (
                <ActivityIndicator color={colors.white} accessibilityLabel="Clocking in" />
              ) : (
                <ElapsedTime since={clockedInAt} />
              )}
            </View>
          </View>
        ) : (
          <>
            <ThemedText fontFamily={fonts.ltHeavy}>Driver Clock in</ThemedText>
            <SlideClockIn isBusy={clock.isReading} onComplete={position => void clock.clockIn(position)} />
          </>
        )}
        <CardModal
          isVisible={clockOutStep !== undefined}
          onClose={clock.cancelClockOut}
          isBusy={clockOutStep === 'sending'}
          title="Confirmation"
          buttons={[
            { children: 'Cancel', bg: colors.red3, onPress: clock.cancelClockOut },
            {
              children: 'Yes',
              isLoading: clockOutStep === 'locating' || clockOutStep === 'sending',
              onPress: () => void clock.clockOut(),
            },
          ]}
        >
          <ThemedText color={colors.textGrey} fontSize="lead" textAlign="center">
            Are you sure you want to clock out?
          </ThemedText>
        </CardModal>
      </View>
    </>
  );
}

const badgeSize = widthRatio(25);

const styles = StyleSheet.create({
  card: {
    ...shadows[2],
    gap: gap.parts,
    padding: widthRatio(3.5),
    borderRadius: radius.panel,
    backgroundColor: colors.white,
  },
  running: { flexDirection: 'row', alignItems: 'center', gap: spacing(4) },
  left: { flex: 1, gap: gap.parts },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: badgeSize,
    height: badgeSize,
    borderRadius: badgeSize / 2,
    backgroundColor: colors.lightGreen,
  },
});
