import { StyleSheet, View } from 'react-native';

import { FilterIcon } from '@/components/icons/FilterIcon';
import { TextTag } from '@/components/text/TextTag';
import { colors, heightRatio, thumb, widthRatio } from '@/theme';

type Props = {
  isHidden?: boolean;
  isInForce: boolean;
  onOpen: () => void;
  /** Absent when there is nothing to clear. */
  onClear?: () => void;
};

/** The buttons above a list that open its filters and clear them. */
export const FilterTags = ({ isHidden, isInForce, onOpen, onClear }: Props) => (
  <View style={styles.tags}>
    {!isHidden && (
      <>
        <TextTag
          title="Filters"
          rightIcon={<FilterIcon isInForce={isInForce} size={3.5} />}
          onPress={onOpen}
        />
        {onClear && <TextTag title="Clear" bg={colors.primary} color={colors.white} onPress={onClear} />}
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  tags: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'center',
    // Keeps the rows in place while the buttons are hidden.
    minHeight: thumb + heightRatio(2),
    // Makes the buttons, with their own margin, end where the rows do.
    paddingHorizontal: widthRatio(3),
  },
});
