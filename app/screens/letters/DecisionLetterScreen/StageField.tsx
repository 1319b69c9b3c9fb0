import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonWidget } from '@/components/buttons/ButtonWidget';
import { Touchable } from '@/components/buttons/Touchable';
import { CardModal } from '@/components/dialogs/CardModal';
import { TickCircleIcon } from '@/components/icons/answerIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, thumb } from '@/theme';

import { stages, titleOfStage } from './stages';

const placeholder = 'Select the Stage';

type Props = { stage?: number; onChange: (stage: number) => void };

/** Chooses a stage in a dialog, which stays open until it is closed. */
export function StageField({ stage, onChange }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <>
      <ButtonWidget w={92} fontSize="name" bg={colors.primaryGreen} onPress={() => setIsOpen(true)}>
        {titleOfStage(stage) ?? placeholder}
      </ButtonWidget>
      <CardModal
        isVisible={isOpen}
        onClose={close}
        title={placeholder}
        buttons={[{ children: 'Done', onPress: close }]}
      >
        <View accessibilityRole="radiogroup">
          {stages.map((title, index) => {
            const isChosen = stage === index + 1;
            return (
              <Touchable
                key={title}
                accessibilityRole="radio"
                aria-checked={isChosen}
                onPress={() => onChange(index + 1)}
                style={styles.row}
              >
                <ThemedText fontSize="lead">{title}</ThemedText>
                {isChosen && <TickCircleIcon width={5} height={5} color={colors.primaryGreen} />}
              </Touchable>
            );
          })}
        </View>
      </CardModal>
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: gap.words,
    minHeight: thumb,
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGrey,
  },
});
