import { StyleSheet } from 'react-native';

import { RefreshIcon } from '@/components/icons';
import { Touchable } from '@/components/buttons/Touchable';
import { colors, hitSlop, spacing } from '@/theme';

import { DriverStatProgressItem } from './DriverStatProgressItem';
import { hoursBars, type VehicleTachoRecord } from './drivingHours';
import { SheetCard } from './SheetCard';

/** The driver's hours beside the law's limits, as the tachograph tells them. */
export const DriverStats = ({ data, getData }: { data: VehicleTachoRecord; getData: () => void }) => (
  <SheetCard
    title="Driver Stats (Estimated)"
    action={
      <Touchable
        accessibilityLabel="Refresh the driver stats"
        hitSlop={hitSlop}
        style={styles.refresh}
        onPress={getData}
      >
        <RefreshIcon width={5.5} height={5.5} fill={colors.primary} />
      </Touchable>
    }
  >
    {hoursBars(data).map(bar => (
      <DriverStatProgressItem key={bar.title} {...bar} />
    ))}
  </SheetCard>
);

const styles = StyleSheet.create({ refresh: { padding: spacing(1) } });
