import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { useEachMinute } from '@/hooks/useEachMinute';
import { navigate, screens } from '@/navigation';
import type { TorqueReportRecord } from '@/records/reports';
import { colors } from '@/theme';

import { nextTorque, openSecondReading, secondReadingText } from './secondReading';

/** Not dimmed like other disabled buttons: outdoors, nobody could read how long to wait. */
const waiting = { bg: colors.lightGrey, color: colors.darkCharcol, style: { opacity: 1 } };

/** A torque report, with a button for the second reading if that is missing. */
export function TorqueReportSingleItem({ item }: { item: TorqueReportRecord }) {
  const text = useEachMinute(() => secondReadingText(item));
  const isDue = text === nextTorque;
  return (
    <ReportRow
      title={item.trailer_no || item.vehicle?.vehicle_number}
      lines={[[item.created_at], [`Driver Name: ${item.user?.full_name ?? ''}`]]}
      onPress={() => navigate(screens.main.torquereportDetail, { torque_id: item.id })}
      action={
        text && (
          <ButtonWidget
            w={37}
            fontSize="body"
            borderRadius={2}
            isDisabled={!isDue}
            {...(!isDue && waiting)}
            onPress={() => openSecondReading(item)}
          >
            {text}
          </ButtonWidget>
        )
      }
    />
  );
}
