import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/atoms/ThemedText';
import { CardModal } from '@/components/organisms/CardModal';
import { useTurn } from '@/hooks/useTurn';
import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { generalService, type DashboardAlerts } from '@/services/generalService';
import { reportServices } from '@/services/reportServices';
import { store } from '@/store/store';
import { colors, heightRatio } from '@/theme';

import { DashboardAlertSingleItem } from './DashboardAlertSingleItem';

const titleOf = (group: string) =>
  group.replace(/_/g, ' ').replace(/\b[a-z]/g, letter => letter.toUpperCase());

/** A torque reading without its second one is no reading: the manager is reminded. */
async function addSecondTorqueAlert() {
  const { data } = await reportServices.getAllTorqueReports();
  if (!data?.some(report => report.has_child === 'N')) return;
  showAlert(
    'Second Torque',
    "It appears that you've entered one torque readings. To complete the measurement accurately, please provide a second torque readings. ",
    [
      { text: "I'll add later", style: 'cancel' },
      { text: 'Add Now', onPress: () => navigate(screens.main.torqueReport) },
    ],
  );
}

/** Greets the manager with what must not leave the yard. */
export function NotToGoVehicles() {
  const [isVisible, setIsVisible] = useState(true);
  const [alerts, setAlerts] = useState<DashboardAlerts>();

  const remindOfTorque = () => void addSecondTorqueAlert().catch(() => undefined);

  useEffect(() => {
    if (!store.getState().auth.access_token) return;
    void generalService
      .dashboardAlerts()
      .then(answer => {
        if (Object.keys(answer ?? {}).length > 0) setAlerts(answer);
        else remindOfTorque();
      })
      .catch(() => undefined);
  }, []);

  function confirm() {
    setIsVisible(false);
    remindOfTorque();
  }

  return (
    <CardModal
      isVisible={useTurn(isVisible && alerts !== undefined)}
      onClose={() => setIsVisible(false)}
      width={80}
      buttons={[{ children: 'Ok', onPress: confirm }]}
    >
      {Object.entries(alerts ?? {}).map(([group, records]) => (
        <View key={group} style={styles.group}>
          <ThemedText fontSize={21} fontWeight="bold" color={colors.borderGrey} textAlign="center">
            {titleOf(group)}
          </ThemedText>
          {records.map((record, index) => (
            <DashboardAlertSingleItem key={index} data={record} />
          ))}
        </View>
      ))}
    </CardModal>
  );
}

const styles = StyleSheet.create({ group: { gap: heightRatio(1), marginBottom: heightRatio(2) } });
