import { StyleSheet, View } from 'react-native';

import { ButtonWidget, type ButtonWidgetProps } from '@/components/buttons/ButtonWidget';
import { ScreenTypes } from '@/constants/screenTypes';
import { UserRole } from '@/constants/userRoles';
import { isRouteBuilt, navigate, screens, type PlainRoute, type VehicleRoad } from '@/navigation';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { colors, fonts, gap, spacing, thumb, widthRatio } from '@/theme';

type Shortcut = Pick<ButtonWidgetProps, 'bg' | 'color' | 'borderWidth'> & { text: string; route: PlainRoute };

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
const viewReport = { text: 'View Report', bg: colors.white, color: colors.primary, borderWidth: 1.5 };
const driversLists: Shortcut[] = [{ ...viewReport, route: screens.main.vehicleDefectsReports }];
const driversInstantLists: Shortcut[] = [{ ...viewReport, route: screens.instantDefectReports }];

function shortcutsOf(road: VehicleRoad, isManager: boolean): Shortcut[] {
  if (road === ScreenTypes.InstantDDR) return isManager ? managersInstantLists : driversInstantLists;
  if (road) return [];
  return isManager ? managersLists : driversLists;
}

/** Buttons that lead to earlier reports. */
export function ReportShortcuts({ road }: { road: VehicleRoad }) {
  const isManager = useAppSelector(activeRole) === UserRole.Signatory;
  const shortcuts = shortcutsOf(road, isManager).filter(({ route }) => isRouteBuilt(route));
  if (!shortcuts.length) return null;
  return (
    <View style={styles.row}>
      {shortcuts.map(({ text, route, ...look }) => (
        <ButtonWidget
          key={text}
          {...look}
          borderColor={colors.primary}
          h={5.5}
          fontSize="body"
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
  row: { flexDirection: 'row', gap: gap.words, width: widthRatio(90) },
  button: { flex: 1, minHeight: thumb, paddingHorizontal: spacing(1) },
});
