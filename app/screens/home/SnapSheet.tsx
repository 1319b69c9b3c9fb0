import BottomSheet, {
  BottomSheetFlatList,
  BottomSheetScrollView,
  type BottomSheetBackgroundProps,
} from '@gorhom/bottom-sheet';
import { createContext, useContext, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

import { Touchable } from '@/components/buttons/Touchable';
import { Path, Svg } from '@/platform/svg';
import { colors, heightRatio, radius, shadows, thumb, widthRatio } from '@/theme';

/** The scrolling content of a sheet: pulled down at its top, it moves the sheet. The list is for many rows. */
export { BottomSheetFlatList as SnapSheetList, BottomSheetScrollView as SnapSheetScroll };

type Props = {
  /** In percent of the screen's height, lowest first. */
  snapPoints: string[];
  /** Stays in view above the scrolling content. */
  head?: ReactNode;
  children: ReactNode;
  /** Called with the index of the height that the sheet has reached. */
  onChange?: (index: number) => void;
  /** Gets the position of the sheet's upper edge, in points from the top of its parent. */
  edge?: SharedValue<number>;
};

/** The package takes a component for the head, not an element: so that reads it from here. */
const HeadContext = createContext<ReactNode>(null);
const Head = () => useContext(HeadContext);

/** Replaces the package's background, which screen readers take for something adjustable. */
const Ground = ({ style }: BottomSheetBackgroundProps) => <View style={[style, styles.ground]} />;

/** A sheet at the foot of the screen, which is pulled up and down by its head. */
export function SnapSheet({ snapPoints, head, children, onChange, edge }: Props) {
  const sheet = useRef<BottomSheet>(null);
  const [index, setIndex] = useState(0);
  // Measured here, since a browser gives a hidden screen no height: the sheet would close.
  const room = useSharedValue({ height: heightRatio(100), offset: { top: 0, bottom: 0, left: 0, right: 0 } });
  const highest = snapPoints.length - 1;
  const isHigh = index === highest;

  const grabber = (
    <Touchable
      accessibilityLabel={isHigh ? 'Pull the sheet down' : 'Pull the sheet up'}
      style={styles.grabber}
      onPress={() => sheet.current?.snapToIndex(isHigh ? 0 : highest)}
    >
      <Svg aria-hidden width={widthRatio(20)} height={grabberHeight} viewBox="0 0 80 16">
        <Path
          d="M5 11 40 5 75 11"
          fill="none"
          stroke={colors.borderGrey}
          strokeOpacity={0.5}
          strokeWidth={6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Touchable>
  );

  return (
    <HeadContext
      value={
        <>
          {grabber}
          {head}
        </>
      }
    >
      <View
        pointerEvents="box-none"
        style={StyleSheet.absoluteFill}
        onLayout={({ nativeEvent: { layout } }) => {
          if (layout.height > 0) room.set({ ...room.get(), height: layout.height });
        }}
      >
        <BottomSheet
          ref={sheet}
          $modal
          containerLayoutState={room}
          snapPoints={snapPoints}
          animatedPosition={edge}
          enableDynamicSizing={false}
          handleComponent={Head}
          backgroundComponent={Ground}
          // Otherwise screen readers take the whole sheet for one element, and skip its content.
          accessible={false}
          accessibilityRole={null}
          accessibilityLabel={null}
          onChange={next => {
            setIndex(next);
            onChange?.(next);
          }}
        >
          {children}
        </BottomSheet>
      </View>
    </HeadContext>
  );
}

const grabberHeight = widthRatio(4);

const styles = StyleSheet.create({
  ground: {
    ...shadows[10],
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    backgroundColor: colors.white,
  },
  // As high as a thumb needs, so that it covers the beginning of the content.
  grabber: {
    alignItems: 'center',
    alignSelf: 'center',
    width: widthRatio(40),
    height: thumb,
    marginBottom: heightRatio(2) + grabberHeight - thumb,
    paddingTop: heightRatio(1.5),
    zIndex: 1,
  },
});
