import { StyleSheet } from 'react-native';

import { BaseSwitch } from '@/components/inputs/BaseSwitch';

type Props = { text: string; answer?: boolean | null; onAnswer: (answer: boolean) => void };

/** A question with a switch for yes or no. */
export const SwitchQuestion = ({ text, answer, onAnswer }: Props) => (
  <BaseSwitch
    label={text}
    labelLook={{ fontSize: 17 }}
    isSelected={answer}
    setIsSelected={onAnswer}
    style={styles.question}
  />
);

const styles = StyleSheet.create({ question: { justifyContent: 'space-between' } });
