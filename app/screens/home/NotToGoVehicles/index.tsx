import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { CardModal } from '@/components/dialogs/CardModal';
import { useAnswer } from '@/hooks/useAnswer';
import { useTurn } from '@/hooks/useTurn';
import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { ScreenInFront } from '@/platform/screenWindows';
import { generalService } from '@/services/generalService';
import { reportServices } from '@/services/reportServices';
import { rememberAccount } from '@/store/rememberAccount';
import { colors, heightRatio } from '@/theme';
import { quietly } from '@/utils/quietly';

import { DashboardAlertSingleItem } from './DashboardAlertSingleItem';

const titleOf = (group: string) =>
  group.replace(/_/g, ' ').replace(/\b[a-z]/g, letter => letter.toUpperCase());

/** Whether a torque reading lacks its second one. */
async function lacksSecondTorque(): Promise<boolean> {
  const { data } = await reportServices.getAllTorqueReports();
  return data?.some(report => report.has_child === 'N') ?? false;
}

/** Asks the manager to add it. Resolves with the answer. */
async function addSecondTorqueAlert() {
  const isStillActive = rememberAccount();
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

/** Shows the manager the vehicles that must not leave the yard, then asks about missing second torque readings. */
export function NotToGoVehicles() {
  const isHomeInFront = useContext(ScreenInFront);
  const { answer: alerts } = useAnswer(true, async () => (await generalService.dashboardAlerts()) ?? {});
  const [step, setStep] = useState<'alerts' | 'torque' | 'asked' | 'done'>('alerts');
  const hasAlerts = alerts && Object.keys(alerts).length > 0;
  const topic = alerts && (step === 'alerts' && !hasAlerts ? 'torque' : step);
  const isTurn = useTurn(topic === 'asked' || (topic !== undefined && topic !== 'done' && isHomeInFront));
  const isTorqueTurn = isTurn && topic === 'torque';
  const end = () => setStep('done');

  useEffect(() => {
    if (!isTorqueTurn) return;
    // If the manager leaves the home meanwhile, they are asked on their return.
    let isHere = true;
    void quietly(lacksSecondTorque(), 'It is not known whether a second torque is due.').then(
      (isLacking = false) => {
        if (!isHere) return;
        setStep(isLacking ? 'asked' : 'done');
        if (isLacking) void addSecondTorqueAlert().then(end);
      },
    );
    return () => {
      isHere = false;
    };
  }, [isTorqueTurn]);

  return (
    <CardModal
      isVisible={isTurn && topic === 'alerts'}
      onClose={end}
      width={80}
      buttons={[{ children: 'Ok', onPress: () => setStep('torque') }]}
    >
      {Object.entries(alerts ?? {}).map(([group, records]) => (
        <View key={group} style={styles.group}>
          <ThemedText fontSize={21} fontWeight="bold" color={colors.textGrey} textAlign="center">
            {titleOf(group)}
          </ThemedText>
          {Object.values(records ?? {}).map((record, index) => (
            <DashboardAlertSingleItem key={index} data={record} />
          ))}
        </View>
      ))}
    </CardModal>
  );
}

const styles = StyleSheet.create({ group: { gap: heightRatio(1), marginBottom: heightRatio(2) } });
