import { useContext, useState } from 'react';
import { FlatList, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { CloseFillIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { InputWidget } from '@/components/inputs/InputWidget';
import { colors, heightRatio, slopOf, widthRatio, type TextSize } from '@/theme';
import { hexToRgba } from '@/utils/colors';

import { NoOptions, type OptionsState } from './NoOptions';
import { SelectRow, type RowText } from './SelectRow';

export type SelectSheetProps<T> = OptionsState & {
  options?: readonly T[];
  labelText: (option: T) => RowText;
  /** Whether an option fits the search; without it, all do. */
  filterBy?: (searchText: string, option: T) => boolean;
  /** Shows a search field above the rows. */
  isSearch?: boolean;
  /** The picture of each row, in the brand's colour. */
  rowIcon?: (option: T) => ImageSourcePropType | undefined;
  fontSize?: TextSize;
};

type Props<T> = SelectSheetProps<T> & {
  title: string;
  onPick: (option: T) => void;
  onClose: () => void;
};

/** The list that covers the screen. */
export const SelectSheet = <T,>({ isOpen, ...sheet }: Props<T> & { isOpen: boolean }) => (
  <ModalFrame
    isVisible={isOpen}
    setIsVisible={sheet.onClose}
    animation="slide"
    veil={colors.white}
    isWhole
    label={sheet.title}
  >
    <Sheet {...sheet} />
  </ModalFrame>
);

/** Made anew each time the list opens, so that the search begins empty. */
function Sheet<T>({
  title,
  options = [],
  labelText,
  filterBy,
  isSearch,
  rowIcon,
  fontSize,
  onPick,
  onClose,
  ...state
}: Props<T>) {
  const [searchText, setSearchText] = useState('');
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  const rows = filterBy ? options.filter(option => filterBy(searchText, option)) : options;

  return (
    <View style={styles.sheet}>
      <View style={[styles.band, { minHeight: heightRatio(9) + top, paddingTop: top }]}>
        <ThemedText fontSize="heading" color={colors.primary} numberOfLines={2} style={styles.title}>
          {title}
        </ThemedText>
        <Touchable accessibilityLabel="Close" hitSlop={slopOf(widthRatio(7))} onPress={onClose}>
          <CloseFillIcon width={7} height={7} fill={colors.primary} />
        </Touchable>
      </View>
      {isSearch && (
        <View style={styles.search}>
          <InputWidget placeholder="Search" marginTop={1} value={searchText} onChangeText={setSearchText} />
        </View>
      )}
      <FlatList
        data={rows}
        keyExtractor={(_, index) => String(index)}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={20}
        // No text if a search finds nothing.
        ListEmptyComponent={options.length ? null : <NoOptions {...state} />}
        windowSize={7}
        contentContainerStyle={{ paddingBottom: bottom }}
        renderItem={({ item, index }) => (
          <SelectRow
            place="sheet"
            option={item}
            index={index}
            labelText={labelText}
            fontSize={fontSize}
            rowIcon={rowIcon}
            onPick={onPick}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, alignSelf: 'stretch' },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: widthRatio(5),
    backgroundColor: hexToRgba(colors.primary, 0.1),
  },
  title: { flex: 1 },
  search: { alignItems: 'center', paddingBottom: heightRatio(1) },
});
