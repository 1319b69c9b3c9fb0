import { useRef, useState, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, widthRatio } from '@/theme';

type Props = {
  tabs: { title: string; content: ReactNode }[];
  /** Told whenever another tab comes to the front. */
  onShow?: (index: number) => void;
};

/** Tabs that are changed by a press on their title or by a swipe. All of them stay as the user left them. */
export function SwipedTabs({ tabs, onShow }: Props) {
  const pages = useRef<ScrollView>(null);
  const [width, setWidth] = useState(widthRatio(100));
  const [shown, setShown] = useState(0);

  // A browser gives a screen that lies under another one neither width nor place: the tab stays then.
  const followLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width || width);
  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    const index = Math.round(contentOffset.x / width);
    if (!layoutMeasurement.width || index === shown || !tabs[index]) return;
    setShown(index);
    onShow?.(index);
  }

  return (
    <View style={styles.layout}>
      <View accessibilityRole="tablist" style={styles.bar}>
        {tabs.map(({ title }, index) => (
          <Touchable
            key={title}
            accessibilityRole="tab"
            aria-selected={index === shown}
            onPress={() => pages.current?.scrollTo({ x: index * width })}
            style={[styles.tab, index === shown && styles.shownTab]}
          >
            <ThemedText fontWeight="600" color={index === shown ? colors.primary : colors.textGrey}>
              {title}
            </ThemedText>
          </Touchable>
        ))}
      </View>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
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
            {content}
          </View>
        ))}
      </ScrollView>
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
    minHeight: 44,
    borderBottomWidth: 3,
    borderBottomColor: colors.lightGrey,
  },
  shownTab: { borderBottomColor: colors.primary },
});
