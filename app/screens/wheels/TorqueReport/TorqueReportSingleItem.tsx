import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { navigate, screens } from '@/navigation';
import type { TorqueReportRecord } from '@/records/reports';
import { colors } from '@/theme';

import { openSecondReading, secondReadingOf } from './secondReading';

/** Dimmed like other buttons, how long to wait couldn't be read outdoors. */
const waiting = { bg: colors.lightGrey, color: colors.darkCharcol, style: { opacity: 1 } };

/** A torque report, with the way to its second reading while that is missing. */
export function TorqueReportSingleItem({ item }: { item: TorqueReportRecord }) {
  const secondReading = secondReadingOf(item);
  return (
    <ReportRow
      title={item.trailer_no || item.vehicle?.vehicle_number}
      lines={[[item.created_at], [`Driver Name: ${item.user?.full_name ?? ''}`]]}
      onPress={() => navigate(screens.main.torquereportDetail, { torque_id: item.id })}
      action={
        secondReading && (
          <ButtonWidget
            w={37}
            fontSize={14}
            borderRadius={2}
            isDisabled={!secondReading.isDue}
            {...(!secondReading.isDue && waiting)}
            onPress={() => openSecondReading(item)}
          >
            {secondReading.text}
          </ButtonWidget>
        )
      }
    />
  );
}
