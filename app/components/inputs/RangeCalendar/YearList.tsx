import { FlatList, StyleSheet } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, heightRatio, thumb } from '@/theme';

type Props = {
  shownYear: number;
  highlightColor: string;
  onSelect: (year: number) => void;
};

/** The hundred years up to this one, newest first. */
const lastHundredYears = () => {
  const thisYear = new Date().getFullYear();
  return Array.from({ length: 100 }, (_, ago) => thisYear - ago);
};

export function YearList({ shownYear, highlightColor, onSelect }: Props) {
  return (
    <FlatList
      data={lastHundredYears()}
      keyExtractor={String}
      style={styles.list}
      renderItem={({ item: year }) => (
        <Touchable isChosen={year === shownYear} onPress={() => onSelect(year)} style={styles.year}>
          <ThemedText fontSize="heading" color={year === shownYear ? highlightColor : colors.black}>
            {year}
          </ThemedText>
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  list: { height: heightRatio(30), marginBottom: heightRatio(2) },
  year: { minHeight: thumb, alignItems: 'center', justifyContent: 'center' },
});
