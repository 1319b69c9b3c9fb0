import { useRef, useState, type ReactNode } from 'react';
import {
  ActivityIndicator,
  Platform,
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/text/ThemedText';
import { useStableCallback } from '@/hooks/useStableCallback';
import { colors, thumb, widthRatio } from '@/theme';

import { HoldTabs } from './InnerStrip';

type Props = {
  tabs: { title: string; content: ReactNode }[];
  /** Called whenever another tab shows. */
  onShow?: (index: number) => void;
  /** Builds a page when it is first shown. */
  isLazy?: boolean;
  /**
   * For pages that aren't white: their colour, and the colours of the titles, of the mark below the open tab, and of the
   * line.
   */
  palette?: { page: string; text: string; accent: string; line: string };
};

const onWhite = {
  page: colors.transparent,
  text: colors.textGrey,
  accent: colors.primary,
  line: colors.lightGrey,
};

/**
 * Tabs that are changed by a press on their title or by a swipe. All pages keep their state. A row that scrolls sideways
 * within a page is an `InnerStrip`.
 */
export function SwipedTabs({ tabs, onShow, isLazy = false, palette = onWhite }: Props) {
  const pages = useRef<ScrollView>(null);
  const [width, setWidth] = useState(widthRatio(100));
  const [shown, setShown] = useState(0);
  const [built, setBuilt] = useState([shown]);
  if (!built.includes(shown)) setBuilt([...built, shown]);
  const [isHeld, setIsHeld] = useState(false);

  // Under another screen, a browser gives the tabs the size 0: the open tab stays as it was.
  const followLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width || width);
  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    const index = Math.round(contentOffset.x / width);
    if (!layoutMeasurement.width || index === shown || !tabs[index]) return;
    setShown(index);
    onShow?.(index);
  }
  function showPage(index: number) {
    // Jumps over pages that lie between, so that they are neither seen nor built.
    const isBeside = Math.abs(index - shown) < 2;
    pages.current?.scrollTo({ x: index * width, ...(!isBeside && { animated: false }) });
  }
  const hold = useStableCallback((isNowHeld: boolean) => {
    if (isNowHeld === isHeld) return;
    setIsHeld(isNowHeld);
    // The tabs may have been moving when the finger came down: now they move to their end.
    if (!isNowHeld) showPage(shown);
  });

  return (
    <View style={[styles.layout, { backgroundColor: palette.page }]}>
      <View accessibilityRole="tablist" style={styles.bar}>
        {tabs.map(({ title }, index) => (
          <Touchable
            key={title}
            accessibilityRole="tab"
            aria-selected={index === shown}
            onPress={() => showPage(index)}
            style={[styles.tab, { borderBottomColor: index === shown ? palette.accent : palette.line }]}
          >
            <ThemedText fontWeight="600" color={index === shown ? palette.accent : palette.text}>
              {title}
            </ThemedText>
          </Touchable>
        ))}
      </View>
      <HoldTabs value={Platform.OS === 'ios' ? hold : undefined}>
        <ScrollView
          ref={pages}
          horizontal
          pagingEnabled
          scrollEnabled={!isHeld}
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onScroll={followScroll}
          onLayout={followLayout}
        >
          {tabs.map(({ title, content }, index) => (
            <View key={title} aria-hidden={index !== shown} style={{ flex: 1, width }}>
              {isLazy && !built.includes(index) ? (
                <ActivityIndicator
                  accessibilityLabel="Loading"
                  color={palette.accent}
                  style={styles.spinner}
                />
              ) : (
                content
              )}
            </View>
          ))}
        </ScrollView>
      </HoldTabs>
    </View>
  );
}

const styles = StyleSheet.create({
  layout: { flex: 1 },
  bar: { flexDirection: 'row' },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: thumb,
    borderBottomWidth: 3,
  },
  spinner: { flex: 1 },
});
