import { StyleSheet, View } from 'react-native';

import { FilterIcon } from '@/components/icons/FilterIcon';
import { TextTag } from '@/components/text/TextTag';
import { colors, heightRatio, thumb, widthRatio } from '@/theme';

type Props = {
  isHidden?: boolean;
  isInForce: boolean;
  onOpen: () => void;
  /** Without it there is nothing to clear. */
  onClear?: () => void;
};

/** Above a list that can be filtered: what opens the card, and what clears the filters. */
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
    // The rows stay where they are while the tags are hidden.
    minHeight: thumb + heightRatio(2),
    // With the tags' own margin they end where the rows do.
    paddingHorizontal: widthRatio(3),
  },
});
