import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ProgressLine } from '@/components/loading/ProgressLine';
import { LabelText } from '@/components/text/LabelText';
import { ThemedText } from '@/components/text/ThemedText';
import { navigate, screens } from '@/navigation';
import type { TachoSchedule } from '@/records/tachoSchedule';
import { colors, fonts, heightRatio, radius, widthRatio } from '@/theme';

import { AppButton } from './AppButton';

type Props = {
  item: TachoSchedule;
  onDeletePress: () => void;
  onEditPress: () => void;
  onClickInstant: () => void;
};

const tint = (rgb: string) => ({
  backgroundColor: `rgba(${rgb}, 0.2)`,
  borderColor: `rgba(${rgb}, 0.5)`,
});

/** Colours by `download_status`. Others are white. */
const tints: Record<number, ReturnType<typeof tint>> = {
  1: tint('25, 135, 84'),
  2: tint('255, 193, 7'),
  3: tint('13, 110, 253'),
  4: tint('220, 53, 69'),
};

/** A schedule in the list. A press opens its history. */
export function TachoDownloadScheduleItem({ item, onDeletePress, onEditPress, onClickInstant }: Props) {
  const { id, vehicle, company, activity_start_date: start, activity_end_date: end } = item;
  const registration = vehicle?.registration_number ?? '';
  const done = Math.min(item.tacho_file_statuses_count ?? 0, 100);
  return (
    <View style={[styles.card, tints[item.download_status ?? 0]]}>
      <Touchable
        onPress={() => navigate(screens.tachoDownloadScheduleDetail, { id, vehicleNumber: registration })}
        style={styles.schedule}
      >
        <View>
          <ThemedText color={colors.primary} fontFamily={fonts.ltmedium} fontSize="name">
            {registration}
          </ThemedText>
          <ThemedText color={colors.textGrey} fontSize="small">
            {company?.full_name}
          </ThemedText>
        </View>
        <ProgressLine label="Downloaded" value={done} />
        <View style={styles.columns}>
          <View>
            <LabelText>Activity Interval</LabelText>
            <ThemedText color={colors.textGrey} fontSize="small">
              {start && end ? `${start}-${end}` : '-'}
            </ThemedText>
          </View>
          <View>
            <LabelText>Due Date</LabelText>
            <ThemedText color={colors.lightCharcol} fontSize="small">
              {item.due_date_attr}
            </ThemedText>
          </View>
        </View>
      </Touchable>
      <View style={styles.buttons}>
        <AppButton {...buttonLook} bg={colors.errorOrange} onPress={onDeletePress}>
          Delete
        </AppButton>
        <AppButton {...buttonLook} onPress={onEditPress}>
          Edit
        </AppButton>
        <AppButton {...buttonLook} isDisabled={!registration} onPress={onClickInstant}>
          Instant Downloads
        </AppButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: widthRatio(92),
    paddingHorizontal: widthRatio(3),
    borderWidth: 1.5,
    borderColor: colors.lightGrey,
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  schedule: { gap: heightRatio(1), paddingTop: heightRatio(1.5) },
  columns: { flexDirection: 'row', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: widthRatio(2), paddingVertical: heightRatio(1.2) },
});

const buttonLook = { size: 'xs', h: 4, fontSize: 13 } as const;
