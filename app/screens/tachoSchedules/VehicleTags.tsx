import { memo, useCallback } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';

import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { ShimmerSkeleton } from '@/components/loading/ShimmerSkeleton';
import { TextTag } from '@/components/text/TextTag';
import { gap, heightRatio, thumb, widthRatio } from '@/theme';

import type { ScheduleVehicles } from './useScheduleVehicles';

type Props = {
  vehicles: ScheduleVehicles;
  /** Registrations, in the order in which they were chosen. */
  chosen: string[];
  setChosen: (change: (chosen: string[]) => string[]) => void;
};

/** Wide enough for a registration. */
const tagWidth = 104;
const placeholders = Array.from({ length: 10 }, (_, index) => index);

/** A company's vehicles, of which several can be chosen. Each row has as many as fit. */
export function VehicleTags({ vehicles, chosen, setChosen }: Props) {
  const columns = Math.floor((useWindowDimensions().width * 0.92) / tagWidth);
  const toggle = useCallback(
    (plate: string) =>
      setChosen(held => (held.includes(plate) ? held.filter(other => other !== plate) : [...held, plate])),
    [setChosen],
  );
  const width = widthRatio(92) / columns;

  return (
    <FlatList
      // A new list for another number of columns, after a phone was turned or unfolded.
      key={columns}
      numColumns={columns}
      data={vehicles.answer}
      extraData={chosen}
      keyExtractor={plate => plate}
      renderItem={({ item }) => (
        <VehicleTag plate={item} isChosen={chosen.includes(item)} width={width} onPress={toggle} />
      )}
      initialNumToRender={12}
      windowSize={3}
      ListEmptyComponent={
        vehicles.isLoading ? (
          <View style={styles.placeholders}>
            {placeholders.map(index => (
              <ShimmerSkeleton key={index} width={width - 8} height={thumb} borderRadius={thumb / 2} />
            ))}
          </View>
        ) : vehicles.hasFailed ? (
          <LoadFailure onRefresh={vehicles.retry} />
        ) : (
          <EmptyListComponent />
        )
      }
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

type TagProps = { plate: string; isChosen: boolean; width: number; onPress: (plate: string) => void };

/** Memoised, since there may be hundreds. */
const VehicleTag = memo(({ plate, isChosen, width, onPress }: TagProps) => (
  <View style={{ width }}>
    <TextTag title={plate} fontSize="small" isActive={isChosen} onPress={() => onPress(plate)} />
  </View>
));
VehicleTag.displayName = 'VehicleTag';

const styles = StyleSheet.create({
  list: { flex: 1, alignSelf: 'stretch' },
  content: { paddingHorizontal: widthRatio(4), paddingBottom: heightRatio(2) },
  placeholders: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.words },
});
