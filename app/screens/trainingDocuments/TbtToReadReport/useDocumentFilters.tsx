import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DayRange } from '@/components/inputs/RangeCalendar/range';
import { SearchableSelectWidget } from '@/components/inputs/SearchableSelectWidget';
import { TickCheckBoxwidget } from '@/components/inputs/TickCheckBoxwidget';
import { UserRole } from '@/constants/userRoles';
import { useChoices } from '@/hooks/useChoices';
import { reportServices, type CompanyDocument, type CompanyUser } from '@/services/reportServices';
import { useAppSelector } from '@/store/hooks';
import { activeRole } from '@/store/selectors';
import { widthRatio } from '@/theme';
import { containsText } from '@/utils/containsText';
import { writeDate } from '@/utils/dates';

import { DocTypeDropdown, TbtUserType } from './DocTypeDropdown';

type Choice = {
  userType?: TbtUserType;
  user?: CompanyUser;
  document?: CompanyDocument;
  isForMe?: boolean;
  range: DayRange;
};

const noChoice: Choice = { range: {} };

const nouns = {
  [TbtUserType.Driver]: { label: 'Driver', placeHolder: 'Select Driver' },
  [TbtUserType.Signatory]: { label: 'Signatory', placeHolder: 'Select Signatory' },
  [TbtUserType.Both]: { label: 'Users', placeHolder: 'Select User' },
};

const roles: Partial<Record<UserRole, string>> = {
  [UserRole.Driver]: 'Driver',
  [UserRole.Signatory]: 'Signatory',
};

const pickerLook = { width: 80, height: 5, isSearch: true };
const nameOf = ({ name }: CompanyDocument) => name;
const userText = ({ full_name, user_role }: CompanyUser) =>
  `${full_name ?? ''} - ${(user_role && roles[user_role]) ?? ''}`;

/** The filters as they are sent. */
const toSend = ({ userType, user, document, isForMe, range }: Choice) => ({
  start_date: writeDate(range.start, 'yyyy-MM-dd'),
  end_date: writeDate(range.end, 'yyyy-MM-dd'),
  user_id: user?.id,
  for_me: isForMe ? 1 : 0,
  document_id: document?.id,
  doc_type: userType,
});

/** The filters for toolbox talks, with their pickers. They apply when they are submitted. */
export function useDocumentFilters() {
  const [choice, setChoice] = useState(noChoice);
  const { userType, user, document, isForMe, range } = choice;
  const isManager = useAppSelector(activeRole) === UserRole.Signatory;
  const choose = (changes: Partial<Choice>) => setChoice({ ...choice, ...changes });

  const documents = useChoices<CompanyDocument>(
    userType ?? true,
    async () => (await reportServices.getCompanyAssignedDocuments({ doc_type: userType })).documents ?? null,
  );
  const users = useChoices<CompanyUser>(
    userType,
    async () => (await reportServices.getCompanyUsers({ doc_type: userType })).users ?? null,
  );

  const pickers = (
    <>
      <View style={styles.forMe}>
        <TickCheckBoxwidget
          text="For me only"
          isChecked={Boolean(isForMe)}
          setIsChecked={isTicked => setChoice({ range, isForMe: isTicked })}
        />
      </View>
      {isManager && !isForMe && (
        <DocTypeDropdown value={userType} onChange={chosen => setChoice({ range, userType: chosen })} />
      )}
      {!isForMe && (
        <SearchableSelectWidget
          {...pickerLook}
          {...documents}
          label="Documents"
          placeHolder="Select Document"
          labelText={nameOf}
          filterBy={(typed, { name }) => containsText(name, typed)}
          selected={document?.name}
          onSelect={chosen => choose({ document: chosen })}
        />
      )}
      {!isForMe && userType && (
        <SearchableSelectWidget
          {...pickerLook}
          {...users}
          {...nouns[userType]}
          labelText={userText}
          filterBy={(typed, { full_name }) => containsText(full_name, typed)}
          selected={user?.full_name}
          onSelect={chosen => choose({ user: chosen })}
        />
      )}
    </>
  );

  return {
    pickers,
    range,
    setRange: (chosen: DayRange) => choose({ range: chosen }),
    hasPicked: Boolean(userType ?? document ?? isForMe),
    filters: toSend(choice),
    clear: () => setChoice(noChoice),
  };
}

// As wide as the fields.
const styles = StyleSheet.create({ forMe: { width: widthRatio(80) } });
