import { Image, StyleSheet, View } from 'react-native';

import { images } from '@/assets/images';
import { sidebarIcons } from '@/assets/sidebarIcons';
import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { navigate, screens, stepsBefore } from '@/navigation';
import { useAppDispatch } from '@/store/hooks';
import type { CheckForm } from '@/records/checks';
import type { Id } from '@/records/common';
import {
  setActiveReportFormData,
  setFormId,
  setReportFormCompletedStatus,
} from '@/store/slices/vehicleCheckSlice';
import { colors, fonts, gap, radius, shadows, widthRatio } from '@/theme';
import { byWordsIn } from '@/utils/containsText';

import { filterQuestionsByVehicleId } from '../questions';

const { location, lory } = images.driverDashboard.driverChecks;

/** The first word that occurs in the form's name decides. */
const iconsByName = [
  [['pick-up'], sidebarIcons.trailer],
  [['end'], sidebarIcons.vehicleTruck],
  [['tyre'], sidebarIcons.tyre],
  [['transport'], sidebarIcons.check],
  [['start'], sidebarIcons.roadWorthiness],
  [['drop-of'], location],
  [['tm-checks'], sidebarIcons.vehicleChecks],
] as const;

/** A check form. A press begins the check. */
export function SelectShiftCard({ item, vehicleId }: { item: CheckForm; vehicleId: Id }) {
  const dispatch = useAppDispatch();

  function onSelectItem() {
    dispatch(setFormId(item.id ?? 0));
    dispatch(setActiveReportFormData({ ...item, questions: filterQuestionsByVehicleId(item, vehicleId) }));
    const [step] = stepsBefore(item);
    if (!step) dispatch(setReportFormCompletedStatus(false));
    navigate(step ?? screens.main.driverChecks.reportForm);
  }

  return (
    <Touchable onPress={onSelectItem} style={styles.card}>
      <View style={styles.disc}>
        <Image
          source={byWordsIn(item.name, iconsByName) ?? lory}
          tintColor={colors.primary}
          style={styles.icon}
        />
      </View>
      <View style={styles.texts}>
        <ThemedText fontFamily={fonts.ltHeavy} fontSize="heading">
          {item.name}
        </ThemedText>
        {item.secondary_name ? (
          <ThemedText color={colors.textGrey} fontSize="body">
            {item.secondary_name}
          </ThemedText>
        ) : null}
      </View>
      <IconWidget name="chevron-right" size={4} />
    </Touchable>
  );
}

const discSize = widthRatio(14);

const styles = StyleSheet.create({
  card: {
    ...shadows[2],
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthRatio(4),
    width: widthRatio(92),
    minHeight: 88,
    padding: widthRatio(4),
    borderWidth: 1,
    borderColor: colors.borderGrey,
    borderRadius: radius.panel,
    backgroundColor: colors.white,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
    backgroundColor: colors.gray,
  },
  icon: { width: widthRatio(8), height: widthRatio(8), resizeMode: 'contain' },
  texts: { flex: 1, gap: gap.lines },
});
