import {
  createElement,
  isValidElement,
  memo,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ReactElement,
  type Ref,
} from 'react';
import { FlatList, StyleSheet, View, type FlatListProps, type ViewToken } from 'react-native';

import type { PagedRows } from '@/hooks/usePagedList';
import { useStableCallback } from '@/hooks/useStableCallback';
import { PressCover } from '@/platform/PressCover';
import { RefreshControl } from '@/platform/RefreshControl';
import { heightRatio } from '@/theme';

import { EmptyListComponent } from './EmptyListComponent';
import { LoadFailure } from './LoadFailure';
import { RenderFooterWithIndicator } from './RenderFooterWithIndicator';
import { SkeletonListCard } from './SkeletonListCard';

type Props<Row> = Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'refreshControl' | 'onRefresh'> & {
  list: PagedRows<Row, unknown>;
  ref?: Ref<FlatList<Row>>;
  /** Keep the function the same from one drawing to the next: rows are drawn anew when it changes. */
  renderRow: (row: Row, index: number) => ReactElement | null;
  /** The rows fill the width, without a gap between them: notifications, chats, posts. Others are centred cards. */
  isWide?: boolean;
  /** Filters or a search stand above the rows, and bring the space between them. */
  hasHead?: boolean;
  /** Space between the rows. As a `gap` of the content it isn't measured with them, and long lists go blank. */
  rowGap?: number;
  /** Stands in for the rows of the first page. */
  skeleton?: ReactElement;
  /** Puts the skeleton in the place of rows that are shown already, too. */
  isSkeletonAlways?: boolean;
  empty?: ReactElement;
  /** Says what could not be loaded. */
  failureTitle?: string;
  /** Says under the rows that no more will come. */
  end?: ReactElement;
  /** A tap on the foot loads the next page, too. */
  isFootPressable?: boolean;
  /** Draws the button under the rows by which the next page comes, and then by that alone. */
  moreButton?: (next: () => void, isLoadingNext: boolean) => ReactElement;
  /** On a dark page, for which the caller draws `skeleton` and `empty`. */
  isDark?: boolean;
  /** What a pull does, unless it loads the first page; null: the list can't be pulled. */
  onRefresh?: (() => void) | null;
};

/** The rows of `usePagedList`, with all that the user sees while they load, when that failed and when there are none. */
export function PagedList<Row>({
  ref,
  list,
  renderRow,
  isWide = false,
  hasHead = false,
  rowGap = isWide ? 0 : heightRatio(1.5),
  skeleton = <SkeletonListCard itemLength={8} marginTop={isWide ? 1.5 : 0} />,
  isSkeletonAlways = false,
  empty = <EmptyListComponent />,
  failureTitle,
  end,
  isFootPressable = false,
  moreButton,
  isDark,
  onRefresh = list.refresh,
  ListHeaderComponent: header,
  contentContainerStyle,
  ...flatList
}: Props<Row>) {
  const { rows, idOf, hasNext, isLoading, isRefreshing, isLoadingNext, next, failed, retry } = list;
  const renderItem = useCallback(
    ({ item, index }: { item: Row; index: number }) => (
      <ListRow row={item} index={index} renderRow={renderRow as ListRowProps['renderRow']} />
    ),
    [renderRow],
  );

  const view = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => view.current!);
  // What comes in the place of other rows would begin where those were read to.
  const isEmpty = rows.length === 0;
  useEffect(() => {
    if (isEmpty) view.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isEmpty]);

  const drawn = isLoading && isSkeletonAlways ? [] : rows;
  const loadAtEnd = () => {
    // The first page may be there already, though not yet drawn: this is not its end.
    if (!moreButton && (drawn.length || !isLoading)) next();
  };
  // A browser's list looks for its end only while it scrolls: it may come to rest there before its last rows are drawn.
  const loadAtLastRow = useStableCallback(({ viewableItems }: { viewableItems: ViewToken[] }) => {
    if (viewableItems.at(-1)?.index === rows.length - 1) loadAtEnd();
  });

  /** What was there when a button was pressed that loads. */
  const [rowsBefore, setRowsBefore] = useState<Row[]>();
  const byPress = (load: () => void) => () => {
    setRowsBefore(rows);
    load();
  };

  const failure = failed && (
    <LoadFailure title={failureTitle} isDark={isDark} isLine={rows.length > 0} onRefresh={byPress(retry)} />
  );
  const isFootFailure = failed === 'next';
  function drawFoot() {
    if (isFootFailure) return failure;
    if (!rows.length) return null;
    if (!hasNext && end) return end;
    if (moreButton) return hasNext ? moreButton(byPress(next), isLoadingNext) : null;
    return (
      <RenderFooterWithIndicator
        isDark={isDark}
        isLoading={isLoadingNext}
        onPress={isFootPressable ? byPress(next) : undefined}
      />
    );
  }
  const noRows = isLoading ? skeleton : failure || empty;
  return (
    <>
      <FlatList
        initialNumToRender={8}
        maxToRenderPerBatch={8}
        windowSize={11}
        onEndReachedThreshold={0.1}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(row, index) => String(idOf(row) ?? index)}
        ItemSeparatorComponent={rowGap ? <View style={{ height: rowGap }} /> : null}
        ListHeaderComponent={
          <>
            {!isFootFailure && rows.length > 0 && failure}
            {isValidElement(header) ? header : header && createElement(header)}
          </>
        }
        // An inverted list turns it the right way up by its style.
        ListEmptyComponent={flatList.inverted ? <View>{noRows}</View> : noRows}
        ListFooterComponent={drawFoot()}
        contentContainerStyle={[
          !isWide && styles.cards,
          !isWide && !hasHead && styles.belowHeader,
          contentContainerStyle,
        ]}
        {...flatList}
        ref={view}
        data={drawn}
        renderItem={renderItem}
        onEndReached={loadAtEnd}
        onViewableItemsChanged={loadAtLastRow}
        refreshControl={
          onRefresh ? (
            <RefreshControl
              refreshing={isRefreshing}
              onRefresh={onRefresh}
              inverted={flatList.inverted ?? undefined}
              isDark={isDark}
            />
          ) : undefined
        }
      />
      {/* The second press of a glove would fall on a row that the first has brought. */}
      {rowsBefore && <PressCover key={String(rows === rowsBefore)} />}
    </>
  );
}

type ListRowProps = {
  row: unknown;
  index: number;
  renderRow: (row: unknown, index: number) => ReactElement | null;
};

/** Drawn again only when its own row changes, not with each page. */
const ListRow = memo(({ row, index, renderRow }: ListRowProps) => renderRow(row, index));
ListRow.displayName = 'ListRow';

const styles = StyleSheet.create({
  cards: { alignItems: 'center', paddingBottom: heightRatio(4) },
  belowHeader: { paddingTop: heightRatio(1.5) },
});
