import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, TextInput } from 'react-native';

import { SwipedTabs } from './SwipedTabs';

test('a swipe brings the other tab to the front and leaves the first as it was', () => {
  const onShow = jest.fn();
  render(
    <SwipedTabs
      onShow={onShow}
      tabs={[
        { title: 'Initial', content: <TextInput placeholder="Search" /> },
        { title: 'Followup', content: null },
      ]}
    />,
  );
  const pages = screen.UNSAFE_getByType(ScrollView);
  fireEvent(pages, 'layout', { nativeEvent: { layout: { width: 400 } } });
  const search = screen.getByPlaceholderText('Search');
  fireEvent.changeText(search, 'AB12');

  const scrollTo = (x: number, width = 400) =>
    fireEvent.scroll(pages, { nativeEvent: { contentOffset: { x }, layoutMeasurement: { width } } });
  scrollTo(180);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Initial');
  scrollTo(390);
  // Another screen lies above it in a browser.
  fireEvent(pages, 'layout', { nativeEvent: { layout: { width: 0 } } });
  scrollTo(0, 0);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Followup');
  expect(onShow.mock.calls).toEqual([[1]]);
  expect(screen.queryByPlaceholderText('Search')).toBeNull();
  expect(screen.getByPlaceholderText('Search', { includeHiddenElements: true })).toBe(search);
});
