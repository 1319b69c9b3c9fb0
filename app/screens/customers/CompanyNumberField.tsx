import { StyleSheet, View } from 'react-native';

import { InputWidget } from '@/components/inputs/InputWidget';
import { Availability } from '@/components/text/Availability';
import { ThemedText } from '@/components/text/ThemedText';
import { useLookUp } from '@/hooks/useLookUp';
import { clientService } from '@/services/clientService';
import { gap } from '@/theme';
import { forAlphaNumaric } from '@/utils/texts';

import { numberRules } from './accountFields';

const longest = 8;
const typingPauseMs = 1000;

/** Looks up whether a company number is still free, unless it is the one on record. */
export function useCompanyNumber(number: string, stored = '') {
  const isAsked = number !== '' && number !== stored;
  const { isPending, answer } = useLookUp({
    text: number,
    isAsked,
    ask: clientService.checkCompanyNumber,
    delayMs: typingPauseMs,
  });
  return { isAsked, isPending, isFree: answer && answer.status === 200 };
}

type Props = {
  value: string;
  onChange: (number: string) => void;
  check: ReturnType<typeof useCompanyNumber>;
  isDisabled?: boolean;
};

const label = 'Company Number';

/** The field for a company's number, which must be free. */
export const CompanyNumberField = ({ value, onChange, check, isDisabled }: Props) => (
  <View>
    <View style={styles.label}>
      <ThemedText>{label}</ThemedText>
      {check.isAsked && <Availability isChecking={check.isPending} isAvailable={check.isFree} />}
    </View>
    <InputWidget
      accessibilityLabel={label}
      autoCapitalize="characters"
      autoCorrect={false}
      // No limit, since a pasted number may contain blanks.
      maxLength={undefined}
      isDisabled={isDisabled}
      error={value && numberRules.find(({ isMet }) => !isMet({ company_number: value }))?.message}
      value={value}
      onChangeText={text => onChange(forAlphaNumaric(text).slice(0, longest))}
    />
  </View>
);

const styles = StyleSheet.create({ label: { flexDirection: 'row', alignItems: 'center', gap: gap.words } });
