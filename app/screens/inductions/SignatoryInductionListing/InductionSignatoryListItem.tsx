import { View } from 'react-native';

import { TickCircleIcon } from '@/components/icons/answerIcons';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { navigate, screens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import type { SignedInduction } from '@/records/induction';
import { colors } from '@/theme';

const signed = (
  <View accessible role="img" aria-label="Signed">
    <TickCircleIcon width={6} height={6} color={colors.primaryGreen} />
  </View>
);

export const InductionSignatoryListItem = ({
  induction_pack: pack,
  user,
  created_at,
  pdf_url,
}: SignedInduction) => (
  <ReportRow
    title={pack?.title}
    lines={[[user?.full_name], ['', `Signed at: ${created_at ?? ''}`]]}
    icon={pack?.is_signed ? signed : undefined}
    onPress={() =>
      pdf_url && user && pack
        ? navigate(screens.signatoryInductionDocDetail, { driver_id: user.id, document_id: pack.id })
        : showAlert('Error', 'No document found')
    }
  />
);
