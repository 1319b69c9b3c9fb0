import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import type { TrackerDevice } from '@/records/telematics';
import { colors, fonts, gap, radius, shadows, widthRatio } from '@/theme';

const rows: [title: string, valueOf: (device: TrackerDevice) => string | number | null | undefined][] = [
  ['IMEI', ({ IMEI }) => IMEI],
  ['Status', ({ status }) => status],
  ['Company', ({ company }) => company?.full_name],
  ['Latitude', ({ latitude }) => latitude],
  ['Longitude', ({ longitude }) => longitude],
  ['Model', ({ model }) => model],
  ['Device No', ({ device_no }) => device_no],
  ['Last Connected', ({ last_connected }) => last_connected],
  ['Device Vendor', ({ vendor }) => vendor],
];

/** The service's record of a vehicle's tracker. */
export const DeviceInformation = ({ device }: { device?: TrackerDevice }) => (
  <View style={styles.card}>
    {rows.map(([title, valueOf]) => (
      <DeviceDetailSingleItem key={title} title={title} value={device && valueOf(device)} />
    ))}
  </View>
);

const DeviceDetailSingleItem = ({ title, value }: { title: string; value?: string | number | null }) => (
  <View style={styles.row}>
    <ThemedText fontFamily={fonts.ltHeavy} fontSize="small" style={styles.title}>
      {title}
    </ThemedText>
    <ThemedText fontSize="small" style={styles.value}>
      {value === 0 ? 0 : value || '-'}
    </ThemedText>
  </View>
);

/** A spinner above the record while it is loaded again. */
export const RefreshIndicator = ({ isRefreshing }: { isRefreshing: boolean }) =>
  isRefreshing && (
    <View style={styles.badge}>
      <ActivityIndicator accessibilityLabel="Loading" size="small" color={colors.primary} />
    </View>
  );

const badge = widthRatio(10);

const styles = StyleSheet.create({
  card: {
    ...shadows[2],
    gap: gap.parts,
    width: widthRatio(90),
    padding: widthRatio(4),
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row' },
  title: { width: widthRatio(30) },
  value: { flex: 1 },
  badge: {
    ...shadows[9],
    position: 'absolute',
    top: widthRatio(4),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: badge,
    height: badge,
    borderRadius: badge / 2,
    backgroundColor: colors.white,
  },
});
