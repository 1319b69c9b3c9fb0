import type { ComponentType, PropsWithChildren } from 'react';
import { FlatList, ScrollView, View } from 'react-native';

/** Stands in for the package, which needs a phone's gestures: draws the whole sheet, without a height. */
export default function BottomSheet({
  handleComponent: Head,
  children,
}: PropsWithChildren<{ handleComponent: ComponentType }>) {
  return (
    <View>
      <Head />
      {children}
    </View>
  );
}

export { FlatList as BottomSheetFlatList, ScrollView as BottomSheetScrollView };
