import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { goBack, navigate, screens } from '@/navigation';

import { Guard } from './Guard';
import type { Routes } from './lazyScreen';
import { ScreenGuard } from './ScreenGuard';

jest.mock('@/navigation/navigationRef', () => ({
  ...jest.requireActual('@/navigation/navigationRef'),
  goBack: jest.fn(),
  navigationRef: { isReady: () => true, canGoBack: () => true },
}));

test('a screen that breaks offers the way back, a notice goes, and neither takes anything with it', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let isBroken = true;
  function ReportScreen() {
    if (isBroken) throw new TypeError('Cannot read properties of undefined');
    return <Text>A report</Text>;
  }
  const Notice = () => <Text>{(undefined as unknown as { message: string }).message}</Text>;
  render(
    <>
      <Text>The app</Text>
      <Guard>
        <Notice />
      </Guard>
      <ScreenGuard>
        <ReportScreen />
      </ScreenGuard>
    </>,
  );
  expect(screen.getByText('The app')).toBeOnTheScreen();
  isBroken = false;
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(screen.getByText('A report')).toBeOnTheScreen();
});

/** Only for the type check, which fails if it accepts one of these lines. */
export const mistakes = [
  // @ts-expect-error the parameter is `torque_id`
  () => navigate(screens.main.torquereportDetail, { torqueId: 1 }),
  // @ts-expect-error the reading needs its vehicle
  () => navigate(screens.tyre.tyreReadingScreen),
  // @ts-expect-error there is no such route
  () => navigate('TorqueReports'),
  // @ts-expect-error a screen gets what its route has
  (): Routes => ({ [screens.tyre.tyreReadingScreen]: mistaken }),
];
declare const mistaken: (props: { route: { params: { vehicle: object } } }) => null;
