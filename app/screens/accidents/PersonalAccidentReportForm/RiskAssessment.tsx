import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { InputWidget } from '@/components/inputs/InputWidget';
import { ValueSelectDropdown } from '@/components/inputs/ValueSelectDropdown';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, spacing } from '@/theme';
import { toDecimalText } from '@/utils/texts';

import { useAnswers } from '../AccidentForm/answers';
import { fieldWidth, Place } from '../AccidentForm/FormField';
import { ratingOf } from './ratingOf';

const degrees = ['1', '2', '5'];

const factors = [
  {
    key: 'severity_injury',
    legend: 'SEVERITY(S)',
    question: 'What is the severity of the injury / damage?',
    names: ['Negligible', 'Minor', 'Major'],
  },
  {
    key: 'likelihood_recurring',
    legend: 'LIKELIHOOD(L)',
    question: 'What is the likelihood of the incident recurring?',
    names: ['Remote', 'Possible', 'Likely'],
  },
] as const;

/** Rates the risk: severity, likelihood and number of people, multiplied. */
export function RiskAssessment() {
  const { opening, setFieldValue } = useAnswers();
  const [answers, setAnswers] = useState({
    severity_injury: opening.severity_injury,
    likelihood_recurring: opening.likelihood_recurring,
    people_effected: opening.people_effected,
  });
  const rating = ratingOf(Object.values(answers));
  useEffect(() => setFieldValue('risk_rating', rating), [setFieldValue, rating]);

  function answer(key: keyof typeof answers, value: string) {
    setAnswers({ ...answers, [key]: value });
    setFieldValue(key, value);
  }

  return (
    <View style={styles.factors}>
      {factors.map(({ key, legend, question, names }) => (
        <Place key={key} of={key}>
          <ThemedText color={colors.textGrey}>{legend}</ThemedText>
          <View style={styles.legend}>
            {names.map((name, i) => (
              <View key={name} style={styles.degree}>
                <ThemedText fontSize="small">{name}</ThemedText>
                <ThemedText fontSize="small">{degrees[i]}</ThemedText>
              </View>
            ))}
          </View>
          <ThemedText>{question}</ThemedText>
          <ValueSelectDropdown
            data={degrees}
            value={answers[key]}
            label={question}
            width={fieldWidth}
            onSelect={degree => answer(key, degree)}
          />
        </Place>
      ))}
      <Place of="people_effected">
        <InputWidget
          label="How many people were affected?"
          width={fieldWidth}
          keyboardType="numeric"
          value={answers.people_effected}
          onChangeText={typed => answer('people_effected', toDecimalText(typed))}
        />
      </Place>
      <InputWidget label="RISK RATING" width={fieldWidth} isDisabled value={rating} />
    </View>
  );
}

const styles = StyleSheet.create({
  factors: { gap: spacing(4) },
  legend: {
    flexDirection: 'row',
    marginVertical: spacing(2),
    borderWidth: 1,
    borderColor: colors.borderGrey,
  },
  degree: { flex: 1, alignItems: 'center', padding: spacing(1) },
});
