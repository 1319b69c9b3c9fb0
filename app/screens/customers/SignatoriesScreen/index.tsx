import { StyleSheet, View } from 'react-native';

import { CustomerField } from '@/components/inputs/CustomerField';
import { RecordList } from '@/components/lists/RecordList';
import { UserRole } from '@/constants/userRoles';
import { asPage } from '@/hooks/usePagedList';
import { useRecordList } from '@/hooks/useRecordList';
import { navigate, screens } from '@/navigation';
import type { SignatoryUser } from '@/records/signatory';
import { signatoryService } from '@/services/signatoryService';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';

import { AccountRow } from '../AccountRow';
import { AddButton } from '../AddButton';
import { StatusChips } from '../StatusChips';
import { statusCodes } from '../statusCodes';

const renderRow = (item: SignatoryUser) => (
  <AccountRow
    title={item.full_name}
    status={item.status}
    lines={[item.signatory?.company_name, item.email]}
    onPress={() => navigate(screens.signatoryDetail, { item })}
    onEdit={() => navigate(screens.editSignatory, { id: item.signatory?.id ?? '' })}
  />
);

/** The managers of the customers. A company sees its own. */
export function SignatoriesScreen() {
  const isInstaller = useAppSelector(activeRole) === UserRole.Installer;
  const { filter, choose, records } = useRecordList<SignatoryUser>({
    async load(page, { status, customer }) {
      const answer = await signatoryService.getSignatories(page, customer?.id, status && statusCodes[status]);
      const { data, total_active: active = 0, total_inactive: inactive = 0 } = answer;
      return asPage(data ?? {}, page === 1 ? { active, inactive } : undefined);
    },
    idOf: ({ signatory }) => signatory?.id,
  });

  return (
    <RecordList
      title="Signatories"
      records={records}
      renderRow={renderRow}
      head={
        <>
          {isInstaller && (
            <CustomerField
              selected={filter.customer?.company_name}
              onSelect={customer => choose({ customer })}
            />
          )}
          <AddButton text="Add Signatory" onPress={() => navigate(screens.addSignatory)} />
          <View style={styles.chips}>
            <StatusChips counts={records.extra} chosen={filter.status} choose={choose} />
          </View>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row' } });
