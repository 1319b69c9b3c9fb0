import { act, fireEvent, render, screen } from '@testing-library/react-native';

import 'react-native-gesture-handler/jestSetup';

import { ImageViewerModal } from './ImageViewerModal';
import { ZoomablePicture } from './ZoomablePicture';

const images = ['https://a.test/1.jpg', 'https://a.test/2.jpg', 'https://a.test/3.jpg'];

function swipe(...steps: [number, number][]) {
  const { onSwipe, onSwipeEnd } = screen.UNSAFE_getAllByType(ZoomablePicture)[0].props;
  act(() => {
    steps.forEach(([x, y]) => onSwipe({ x, y }));
    onSwipeEnd();
  });
}

test('several pictures are leafed through by swipes and buttons, and closed by a swipe down', () => {
  const setIsVisible = jest.fn();
  render(<ImageViewerModal isVisible setIsVisible={setIsVisible} images={images} initialIndex={1} />);
  expect(screen.getByText('2 of 3')).toBeTruthy();
  swipe([-20, 2], [-150, 200]);
  expect(screen.getByText('3 of 3')).toBeTruthy();
  swipe([-200, 0]);
  expect(screen.getByText('3 of 3')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Previous'));
  swipe([20, 0]);
  expect(screen.getByText('2 of 3')).toBeTruthy();

  expect(setIsVisible).not.toHaveBeenCalled();
  swipe([2, 20], [0, 300]);
  expect(setIsVisible.mock.calls).toEqual([[false]]);
});
