import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { StepCard } from '@/components/layout/StepCard';
import { showAlert } from '@/platform/dialogs';
import type { TyreReading, TyreValues } from '@/records/wheels';
import { colors, gap } from '@/theme';

import { ReadingField } from '../ReadingField';
import { SwitchQuestion } from '../SwitchQuestion';
import { TyreSizeFields } from '../TyreSizeFields';
import { TyreAgeInput } from './TyreAgeInput';
import type { ReadingName, TyreKind } from './tyreKinds';
import { isTooDeep, tooDeep } from './tyreRules';

type Props = {
  kind: TyreKind;
  tyre: TyreReading;
  last: TyreValues;
  /** The last values are being loaded. */
  isLoading: boolean;
  onChange: (changes: Partial<TyreReading>) => void;
  onDepthFocus?: () => void;
};

/** The fields for everything that is read of one tyre. */
export function TyreForm({ kind, tyre, last, isLoading, onChange, onDepthFocus }: Props) {
  const { isAgeOnRequest } = kind;
  const isAgeVisible = tyre.is_tyre_visible ?? !isAgeOnRequest;

  function enter(field: ReadingName, text: string) {
    const value = kind.clean(text, field);
    if (field === 'thread_depth' && kind.refusesDepthAtOnce && isTooDeep(value)) showAlert(tooDeep);
    else onChange({ [field]: value });
  }

  const drawField = (field: 'thread_depth' | 'pressure', name: string, hint: string) => (
    <ReadingField
      name={kind.names[field] ?? name}
      value={tyre[field]}
      onChange={text => enter(field, text)}
      hint={last[field] ? hint + last[field] : undefined}
      {...(field === 'thread_depth' && { isLoading, onFocus: onDepthFocus })}
    />
  );

  const lastAge = (isAgeVisible || !isAgeOnRequest) && last.age;
  const age = (isAgeVisible || lastAge) && (
    <View style={styles.age}>
      {isAgeVisible && (
        <TyreAgeInput value={tyre.age} onChange={text => onChange({ age: text })} refusal={kind.refusedAge} />
      )}
      {lastAge && <ThemedText color={colors.textGrey}>{`Your last age value is ${lastAge}`}</ThemedText>}
    </View>
  );

  return (
    <>
      <StepCard>
        <SwitchQuestion
          text="Has the tyre been changed?"
          answer={tyre.tyre_changed}
          onAnswer={isChanged => onChange({ tyre_changed: isChanged, ...kind.onChanged(isChanged, last) })}
        />
        <SwitchQuestion
          text="Is tyre age visible?"
          answer={isAgeVisible}
          onAnswer={is_tyre_visible => onChange({ is_tyre_visible, age: '' })}
        />
      </StepCard>
      <StepCard>
        {isAgeOnRequest && age}
        {drawField('thread_depth', 'Tyre Tread Depth', kind.depthHint)}
        {!isAgeOnRequest && age}
        {drawField('pressure', 'Tyre Pressure', 'Your last pressure value is ')}
        <TyreSizeFields tyre={tyre} last={last} onChange={enter} />
      </StepCard>
    </>
  );
}

const styles = StyleSheet.create({ age: { gap: gap.words } });
