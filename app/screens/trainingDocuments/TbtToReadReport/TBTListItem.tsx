import { IconWidget } from '@/components/icons/IconWidget';
import { ReportRow } from '@/components/lists/ReportListFrame/ReportRow';
import { navigate, screens } from '@/navigation';
import type { TbtDocumentAssignment } from '@/records/trainingDocument';
import { colors } from '@/theme';

type Props = { item: TbtDocumentAssignment; isSigned: boolean };

const after = (label: string, text: string | null | undefined) => (text ? `${label}: ${text}` : undefined);

/** A toolbox talk in the list, assigned to a user. */
export const TBTListItem = ({ item, isSigned }: Props) => (
  <ReportRow
    title={item.document?.name}
    lines={[
      [after(isSigned ? 'Signed By' : 'Assigned To', item.user?.full_name)],
      [isSigned ? undefined : `Assigned At: ${item.created_at ?? ''}`],
      [after('Signed At', item.signed_at)],
    ]}
    icon={<IconWidget name="chevron-right" size={5} color={colors.primary} />}
    onPress={() =>
      navigate(screens.tbtDetailScreen, {
        item: { document_id: item.document_id, user_id: item.user_id, name: item.document?.name },
      })
    }
  />
);
