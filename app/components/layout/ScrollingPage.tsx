import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type PropsWithChildren,
  type Ref,
} from 'react';
import { ScrollView, View, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';

import { heightRatio } from '@/theme';

/** Space that stays below a revealed part. */
const margin = heightRatio(1);

const PageHold = createContext<(isHeld: boolean) => void>(() => undefined);
const PageReveal = createContext<(part: View | null) => void>(() => undefined);

/** Scrolls the page until a part is in view that has opened below its edge. */
export const useReveal = () => useContext(PageReveal);

/** Scrolls the page to its children once `when` is true. */
export function Revealed({ when: isWanted, children }: PropsWithChildren<{ when: boolean }>) {
  const reveal = useReveal();
  const part = useRef<View>(null);
  useEffect(() => {
    if (isWanted) reveal(part.current);
  }, [isWanted, reveal]);
  return (
    <View ref={part} collapsable={false}>
      {children}
    </View>
  );
}

/** A page that scrolls, but stands still while a finger is on one of its `ScrollingPart`s. */
export function ScrollingPage({ ref, onScroll, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const [isHeld, setIsHeld] = useState(false);
  const page = useRef<ScrollView>(null);
  const scrolled = useRef(0);
  useImperativeHandle(ref, () => page.current!, []);

  const reveal = useCallback((part: View | null) => {
    page.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      part?.measureInWindow((_partX, partTop, _partWidth, partHeight) => {
        const hidden = partTop + partHeight + margin - (top + height);
        // A part that is taller than the page is shown from its top.
        const distance = Math.min(hidden, partTop - top);
        if (distance > 0) page.current?.scrollTo({ y: scrolled.current + distance });
      }),
    );
  }, []);

  return (
    <PageHold value={setIsHeld}>
      <PageReveal value={reveal}>
        <ScrollView
          ref={page}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          {...props}
          scrollEnabled={!isHeld}
          onScroll={event => {
            scrolled.current = event.nativeEvent.contentOffset.y;
            onScroll?.(event);
          }}
        />
      </PageReveal>
    </PageHold>
  );
}

/** Goes around whatever scrolls by itself within a `ScrollingPage`, such as a document. */
export function ScrollingPart({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const holdPage = useContext(PageHold);
  // The part may disappear while a finger is on it.
  useEffect(() => () => holdPage(false), [holdPage]);
  return (
    <View
      onTouchStart={() => holdPage(true)}
      onTouchEnd={() => holdPage(false)}
      onTouchCancel={() => holdPage(false)}
      style={style}
    >
      {children}
    </View>
  );
}
