import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, type ReactNode } from 'react';
import { ScrollView, TextInput } from 'react-native';

import { InnerStrip } from './InnerStrip';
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
  // As in a browser, when another screen opens above the tabs.
  fireEvent(pages, 'layout', { nativeEvent: { layout: { width: 0 } } });
  scrollTo(0, 0);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Followup');
  expect(onShow.mock.calls).toEqual([[1]]);
  expect(screen.queryByPlaceholderText('Search')).toBeNull();
  expect(screen.getByPlaceholderText('Search', { includeHiddenElements: true })).toBe(search);
});

test('a lazy page is built when it is first shown, and only once', () => {
  const build = jest.fn();
  const Page = ({ name }: { name: string }) => {
    useEffect(() => build(name), [name]);
    return null;
  };
  const titles = ['Posts', 'Replies', 'Media'];
  render(<SwipedTabs isLazy tabs={titles.map(title => ({ title, content: <Page name={title} /> }))} />);
  const pages = screen.UNSAFE_getByType(ScrollView);
  fireEvent(pages, 'layout', { nativeEvent: { layout: { width: 400 } } });
  for (const x of [400, 0, 400])
    fireEvent.scroll(pages, { nativeEvent: { contentOffset: { x }, layoutMeasurement: { width: 400 } } });
  expect(build.mock.calls).toEqual([['Posts'], ['Replies']]);
});

test('the tabs hold still while a finger is on a strip of photos', () => {
  const draw = (content: ReactNode) => <SwipedTabs tabs={[{ title: 'Posts', content }]} />;
  const { rerender } = render(draw(<InnerStrip testID="photos" />));
  const canSwipe = () => screen.UNSAFE_getAllByType(ScrollView)[0].props.scrollEnabled;
  const photos = screen.getByTestId('photos');
  fireEvent(photos, 'touchStart');
  expect(canSwipe()).toBe(false);
  fireEvent(photos, 'touchEnd');
  expect(canSwipe()).toBe(true);

  fireEvent(photos, 'touchStart');
  rerender(draw(null));
  expect(canSwipe()).toBe(true);
});
