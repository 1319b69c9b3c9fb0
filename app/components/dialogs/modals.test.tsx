import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { ReportSubmitStates } from '@/constants/reportSubmitStates';
import { toasts } from '@/platform/toasts';

import { GeneralModalWithOkButton, outcomeOf } from './GeneralModalWithOkButton';
import { PageModal } from './PageModal';
import { ReportSubmitConfirmModal } from './ReportSubmitConfirmModal';

test.each([
  ['Success', 'success'],
  ['Error', 'failure'],
  ['Missing Fields', 'failure'],
  ['Files Missing', 'failure'],
  ['Stop', 'failure'],
  ['Incorrect email or password', undefined],
  ['Network Error', undefined],
  ['success', undefined],
  ['missing fields', undefined],
  ['', undefined],
])('a message titled "%s" shows the icon of: %s', (title, outcome) => {
  expect(outcomeOf(title)).toBe(outcome);
});

test('the message closes by its button alone', () => {
  const setIsVisible = jest.fn();
  render(<GeneralModalWithOkButton isVisible setIsVisible={setIsVisible} description={'One\nTwo'} />);
  expect(screen.queryByRole('header')).toBeNull();
  fireEvent.press(screen.getByText('One\nTwo'));
  expect(setIsVisible).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('OK'));
  expect(setIsVisible).toHaveBeenCalledWith(false);
});

test('toasts show on a page over the screen, which on Android covers all that is drawn elsewhere', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  toasts.set([{ id: 1, text: 'Saved' }]);
  render(<PageModal title="Terms" onClose={jest.fn()} />);
  expect(screen.getByText('Saved')).toBeTruthy();
  jest.restoreAllMocks();
  toasts.set([]);
});

describe('the submission of a report', () => {
  const setIsVisible = jest.fn();
  const setIsVisibleConfirm = jest.fn();
  const show = (props: Partial<Parameters<typeof ReportSubmitConfirmModal>[0]>) => (
    <ReportSubmitConfirmModal
      isVisible
      setIsVisible={setIsVisible}
      setIsVisibleConfirm={setIsVisibleConfirm}
      {...props}
    />
  );

  test.each([
    [{}, ['Confirm!', 'Are you sure to submit this report', 'Cancel', 'Ok']],
    [{ confirmText: 'I authorize' }, ['Confirm!', 'I authorize', 'Cancel', 'Ok']],
    [{ currentState: ReportSubmitStates.Loading }, ['Please wait...! ']],
    [{ currentState: ReportSubmitStates.Loading, progress: '2 of 5' }, ['Please wait...!  (2 of 5)']],
    [{ currentState: ReportSubmitStates.Submitted }, ['Report Submitted\nSuccessfully']],
    [{ currentState: 'other' as ReportSubmitStates }, []],
  ])('with %j it says %j', (props, texts) => {
    render(show(props));
    expect(screen.queryAllByText(/./s).map(text => text.props.children)).toEqual(texts);
  });

  test('asks its owner for the next step', () => {
    render(show({}));
    fireEvent.press(screen.getByText('Ok'));
    expect(setIsVisibleConfirm).toHaveBeenCalledTimes(1);
    expect(setIsVisible).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('Cancel'));
    expect(setIsVisible).toHaveBeenCalledWith(false);
  });
});
