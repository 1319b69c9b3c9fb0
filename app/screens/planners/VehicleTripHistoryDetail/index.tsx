import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DateTimeInputWidget } from '@/components/inputs/DateTimeInputWidget';
import { HeaderWithTitleWhiteBg } from '@/components/layout/HeaderWithTitleWhiteBg';
import { LoadFailure } from '@/components/lists/LoadFailure';
import { LogoLoader } from '@/components/loading/LogoLoader';
import { ThemedText } from '@/components/text/ThemedText';
import { useLoadAttempts } from '@/hooks/useLoadAttempts';
import { navigate, screens, type ScreenProps } from '@/navigation';
import { untilNow } from '@/platform/dateLimits';
import { showAlert } from '@/platform/dialogs';
import { WebPage } from '@/platform/WebPage';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { colors, heightRatio, shadows, widthRatio } from '@/theme';
import { truncateText } from '@/utils/texts';
import { refreshAccount } from '@/services/authService/refreshAccount';

import { hookButtons, pageScript } from '../bridge/hookButtons';
import { handleWebViewMessage, type MessageHandlers } from '../bridge/messages';
import { refusePeriod, tripHistoryPage, type Period } from './period';

const script = pageScript(
  hookButtons([
    {
      type: 'view_doc',
      selector: '.view_doc',
      fields: { id: ['data-id', 'id'], name: ['data-name', 'data-url'], driver_name: ['data-drivername'] },
    },
  ]),
);

const handlers: MessageHandlers = {
  view_doc: ({ id = 'trip_history_doc', name = '', ...message }) =>
    navigate(screens.fileViewer, {
      paths: [name],
      type: id,
      heading: message.heading,
      readUnderstood: message.read_understood,
      signature: message.signature,
      signatureAt: message.signature_at,
      driverName: message.driver_name,
    }),
};

/** The trips of a vehicle within up to seven days. */
export function VehicleTripHistoryDetail({ route }: ScreenProps<typeof screens.vehicleTripHistoryDetail>) {
  const { vehicleNumber, vehicleId } = route.params;
  const hasPositions = useAppSelector(state => activeUser(state)?.signatory?.client?.gps_data !== 0);
  const period = useRef<Period>({});
  const [address, setAddress] = useState('');

  function choose(changed: keyof Period, date: Date) {
    const next = { ...period.current, [changed]: date };
    const refusal = refusePeriod(next, changed);
    period.current = refusal ? {} : next;
    if (refusal) {
      setAddress('');
      return showAlert(refusal);
    }
    if (!next.from || !next.to || !hasPositions) return;
    refreshAccount();
    setAddress(tripHistoryPage(vehicleId, next.from, next.to));
  }

  // The fields keep showing what was picked, even if it was refused.
  const field = (label: string, changed: keyof Period) => (
    <DateTimeInputWidget
      label={label}
      accessibilityLabel={label}
      placeholder="Date Time"
      fontSize="label"
      width={42}
      limitsNow={untilNow}
      onChangeText={date => choose(changed, date)}
    />
  );

  return (
    <HeaderWithTitleWhiteBg title={truncateText(vehicleNumber, 15)}>
      <View style={styles.period}>
        {field('From', 'from')}
        {field('To', 'to')}
      </View>
      {address ? (
        <TripPage address={address} />
      ) : (
        <View style={styles.prompt}>
          <ThemedText color={colors.textGrey} textAlign="center">
            Please select date range to view trip history
          </ThemedText>
        </View>
      )}
    </HeaderWithTitleWhiteBg>
  );
}

function TripPage({ address }: { address: string }) {
  const attempt = useLoadAttempts(address);
  if (attempt.hasFailed) return <LoadFailure onRefresh={attempt.retry} />;
  return (
    <View style={styles.page}>
      <WebPage
        key={`${attempt.count} ${address}`}
        label="Trip history"
        address={address}
        script={script}
        cache="never"
        loading={
          <>
            <LogoLoader />
            <ThemedText style={styles.loading}>Loading trip history...</ThemedText>
          </>
        }
        onError={attempt.fail}
        onMessage={text => handleWebViewMessage(text, handlers, null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  period: {
    ...shadows[2],
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: widthRatio(5),
    paddingVertical: heightRatio(1.5),
    backgroundColor: colors.white,
  },
  prompt: { flex: 1, justifyContent: 'center', padding: widthRatio(10) },
  page: { flex: 1 },
  loading: { marginTop: heightRatio(20) },
});
