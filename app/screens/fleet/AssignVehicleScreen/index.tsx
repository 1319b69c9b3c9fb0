import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { TickIcon, TruckIcon } from '@/components/icons';
import { BaseSwitch } from '@/components/inputs/BaseSwitch';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { EmptyListComponent } from '@/components/lists/EmptyListComponent';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { SkeletonListCard } from '@/components/lists/SkeletonListCard';
import { useAnswer } from '@/hooks/useAnswer';
import { sayWhyAfter, textAbout, useSave } from '@/hooks/useSave';
import { goBack, type screens, type ScreenProps } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { sameId, type Id } from '@/records/common';
import type { AssignedVehicle } from '@/records/driver';
import { driverService } from '@/services/driverService';
import { colors, heightRatio, thumb } from '@/theme';

const assignedIn = (vehicles: AssignedVehicle[]) =>
  vehicles.filter(({ checked }) => sameId(checked, 1)).map(({ id }) => id);

/**
 * Chooses a driver's vehicles. The request replaces all of them, so nothing can be sent before the present ones are
 * loaded.
 */
export function AssignVehicleScreen({ route }: ScreenProps<typeof screens.drivers.assignVehicle>) {
  const { driverId, driverName } = route.params;
  const navigation = useNavigation();
  const { isSaving, save } = useSave();
  const { answer: vehicles, hasFailed, retry } = useAnswer(driverId, load);
  const [changed, setChanged] = useState<Id[]>();
  const selection = changed ?? assignedIn(vehicles ?? []);

  async function load() {
    const { data } = await driverService.getAsigningVehicles(driverId);
    if (data?.data?.length === 0 && navigation.isFocused()) {
      goBack();
      toasting.showToast('No Vehicles Data Found for this Driver');
    }
    return data?.data;
  }

  const toggle = (id: Id) =>
    setChanged((held = selection) =>
      held.includes(id) ? held.filter(chosen => chosen !== id) : [...held, id],
    );

  const assign = () =>
    save({
      send: () => driverService.assignVehicles(driverId, selection),
      onSaved: (_, { isHere, isInFront }) => {
        showAlert(textAbout(driverName, 'Successfully assigned vehicles', isInFront));
        if (isHere && navigation.isFocused()) goBack();
      },
      onRefused: sayWhyAfter('The vehicles were not assigned.'),
    });

  return (
    <HeaderWithTitleLayout
      title="Vehicles"
      isLoader={isSaving}
      rightComponent={
        <ButtonWidget
          bg={colors.primaryGreen}
          fontSize="body"
          leftIcon={<TickIcon width={4} height={4} />}
          isDisabled={!vehicles}
          isLoading={isSaving}
          style={styles.assign}
          onPress={() => void assign()}
        >
          Assign
        </ButtonWidget>
      }
    >
      {hasFailed ? (
        <LoadFailure onRefresh={retry} />
      ) : (
        <FlatList
          data={vehicles}
          extraData={selection}
          keyExtractor={({ id }) => String(id)}
          windowSize={11}
          ItemSeparatorComponent={Gap}
          ListEmptyComponent={vehicles ? <EmptyListComponent /> : <SkeletonListCard itemLength={8} />}
          contentContainerStyle={styles.rows}
          renderItem={({ item }) => {
            return (
              <ReportRow
                title={`${item.vehicle_number ?? ''} (${item.year_of_registration ?? ''})`}
                picture={<TruckIcon width={8} height={8} color={colors.primary} />}
                lines={[[`${item.manufacturer ?? ''} ${item.model ?? ''}`]]}
                action={
                  <BaseSwitch
                    accessibilityLabel={item.vehicle_number}
                    isSelected={selection.includes(item.id)}
                    setIsSelected={() => toggle(item.id)}
                  />
                }
              />
            );
          }}
        />
      )}
    </HeaderWithTitleLayout>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  assign: { height: thumb },
  gap: { height: heightRatio(1.5) },
  rows: { alignItems: 'center', paddingVertical: heightRatio(2) },
});
