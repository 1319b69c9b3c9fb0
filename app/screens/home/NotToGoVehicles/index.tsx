import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { CardModal } from '@/components/dialogs/CardModal';
import { useTurn } from '@/hooks/useTurn';
import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { generalService, type DashboardAlerts } from '@/services/generalService';
import { reportServices } from '@/services/reportServices';
import { rememberAccount } from '@/store/rememberAccount';
import { store } from '@/store/store';
import { colors, heightRatio } from '@/theme';

import { DashboardAlertSingleItem } from './DashboardAlertSingleItem';

const titleOf = (group: string) =>
  group.replace(/_/g, ' ').replace(/\b[a-z]/g, letter => letter.toUpperCase());

/** A torque reading without its second one is no reading: the manager is reminded. Ends with the manager's answer. */
async function addSecondTorqueAlert() {
  const isStillActive = rememberAccount();
  const { data } = await reportServices.getAllTorqueReports();
  if (!isStillActive() || !data?.some(report => report.has_child === 'N')) return;
  const isAdding = await new Promise<boolean>(answer =>
    showAlert(
      'Second Torque',
      "It appears that you've entered one torque readings. To complete the measurement accurately, please provide a second torque readings. ",
      [
        { text: "I'll add later", style: 'cancel', onPress: () => answer(false) },
        { text: 'Add Now', onPress: () => answer(true) },
      ],
    ),
  );
  if (isAdding && isStillActive()) navigate(screens.main.torqueReport);
}

/** Greets the manager with what must not leave the yard, then with the torque readings that lack their second one. */
export function NotToGoVehicles() {
  const [topic, setTopic] = useState<'alerts' | 'torque'>();
  const [alerts, setAlerts] = useState<DashboardAlerts>({});
  const isTurn = useTurn(topic !== undefined);
  const isTorqueTurn = isTurn && topic === 'torque';
  const end = () => setTopic(undefined);

  useEffect(() => {
    if (!store.getState().auth.access_token) return;
    void generalService
      .dashboardAlerts()
      .then(answer => {
        setAlerts(answer ?? {});
        setTopic(Object.keys(answer ?? {}).length > 0 ? 'alerts' : 'torque');
      })
      .catch(() => undefined);
  }, []);

  useEffect(() => {
    if (isTorqueTurn)
      void addSecondTorqueAlert()
        .catch(() => undefined)
        .then(end);
  }, [isTorqueTurn]);

  return (
    <CardModal
      isVisible={isTurn && topic === 'alerts'}
      onClose={end}
      width={80}
      buttons={[{ children: 'Ok', onPress: () => setTopic('torque') }]}
    >
      {Object.entries(alerts).map(([group, records]) => (
        <View key={group} style={styles.group}>
          <ThemedText fontSize={21} fontWeight="bold" color={colors.textGrey} textAlign="center">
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
