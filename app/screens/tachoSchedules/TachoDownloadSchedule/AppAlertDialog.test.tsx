import { fireEvent, render, screen } from '@testing-library/react-native';

import { AppAlertDialog } from './AppAlertDialog';

test('a question whose answer is on its way stays until it has ended', () => {
  const onClose = jest.fn();
  const question = (isDeleting: boolean) => (
    <AppAlertDialog
      isOpen
      header="Delete Schedule"
      description="Are you sure?"
      okButtonLoading={isDeleting}
      okOnPress={jest.fn()}
      onClose={onClose}
    />
  );
  function tryToClose() {
    for (const name of ['Cancel', 'Close']) fireEvent.press(screen.getByRole('button', { name }));
    fireEvent(screen.getByText('Are you sure?'), 'requestClose');
  }
  const { rerender } = render(question(true));
  tryToClose();
  expect(onClose).not.toHaveBeenCalled();
  rerender(question(false));
  tryToClose();
  expect(onClose).toHaveBeenCalledTimes(3);
});
