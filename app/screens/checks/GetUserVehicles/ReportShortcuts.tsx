import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/molecules/ButtonWidget';
import { ScreenTypes } from '@/constants/screenTypes';
import { UserRole } from '@/constants/userRoles';
import { isRouteBuilt, navigate, screens } from '@/navigation';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { colors, fonts, spacing, widthRatio } from '@/theme';

import type { VehicleRoad } from './openVehicle';

type Shortcut = { text: string; route: string; bg?: string };

const { signatoryReport } = screens;

const managersLists: Shortcut[] = [
  { text: 'Open Defects', route: signatoryReport.openDefeted, bg: colors.red3 },
  { text: 'Not Defected', route: signatoryReport.notDefected, bg: colors.lightGreen },
  { text: 'Closed Defects', route: signatoryReport.closeDefected },
];
const managersInstantLists: Shortcut[] = [
  { text: 'Open Defects', route: screens.instantOpenDefectReports, bg: colors.red3 },
  { text: 'Closed Defects', route: screens.instantClosedDefectReports },
];
const driversLists: Shortcut[] = [{ text: 'View Report', route: screens.main.vehicleDefectsReports }];
const driversInstantLists: Shortcut[] = [{ text: 'View Report', route: screens.instantDefectReports }];

function shortcutsOf(road: VehicleRoad, isManager: boolean): Shortcut[] {
  if (road === ScreenTypes.InstantDDR) return isManager ? managersInstantLists : driversInstantLists;
  if (road) return [];
  return isManager ? managersLists : driversLists;
}

/** The ways to the reports of earlier checks. */
export function ReportShortcuts({ road }: { road: VehicleRoad }) {
  const isManager = useAppSelector(activeRole) === UserRole.Signatory;
  const shortcuts = shortcutsOf(road, isManager).filter(({ route }) => isRouteBuilt(route));
  if (!shortcuts.length) return null;
  return (
    <View style={styles.row}>
      {shortcuts.map(({ text, route, bg }) => (
        <ButtonWidget
          key={text}
          bg={bg}
          fontSize={14}
          fontFamily={fonts.ltHeavy}
          onPress={() => navigate(route)}
          style={styles.button}
        >
          {text}
        </ButtonWidget>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing(2), width: widthRatio(92) },
  button: { flex: 1, minHeight: 44, paddingHorizontal: spacing(1) },
});
