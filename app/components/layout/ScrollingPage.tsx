import { createContext, useContext, useEffect, useState, type PropsWithChildren, type Ref } from 'react';
import { ScrollView, View, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';

const PageHold = createContext<(isHeld: boolean) => void>(() => undefined);

/** A page that scrolls, and stands still while a finger is on a `ScrollingPart` of it. */
export function ScrollingPage(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const [isHeld, setIsHeld] = useState(false);
  return (
    <PageHold value={setIsHeld}>
      <ScrollView keyboardShouldPersistTaps="handled" {...props} scrollEnabled={!isHeld} />
    </PageHold>
  );
}

/** Around what scrolls by itself within such a page: a document. */
export function ScrollingPart({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const holdPage = useContext(PageHold);
  // It may go while a finger is on it.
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
