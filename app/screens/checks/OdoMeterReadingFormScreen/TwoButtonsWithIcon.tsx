import { StyleSheet, View } from 'react-native';

import { CrossCircleIcon, TickCircleIcon } from '@/components/icons/answerIcons';
import { colors, gap } from '@/theme';

import { AnswerButton } from '../AnswerButton';

type Props = { isTrue: boolean; setIsTrue: (isTrue: boolean) => void };

/** A question to be answered with yes or no. */
export const TwoButtonsWithIcon = ({ isTrue, setIsTrue }: Props) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    <AnswerButton
      label="Yes"
      Icon={TickCircleIcon}
      color={colors.primary}
      isChosen={isTrue}
      onPress={() => setIsTrue(true)}
    />
    <AnswerButton
      label="No"
      Icon={CrossCircleIcon}
      color={colors.primary}
      isChosen={!isTrue}
      onPress={() => setIsTrue(false)}
    />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: gap.parts } });
