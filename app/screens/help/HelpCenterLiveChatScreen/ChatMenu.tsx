import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, heightRatio, radius, shadows, widthRatio } from '@/theme';

type Props = { choices: { text: string; onPress: () => void }[] };

/** The menu behind the three dots of the header. */
export function ChatMenu({ choices }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <VectorIconBtn
        name="ellipsis-v"
        color={colors.white}
        accessibilityLabel="Chat menu"
        onPress={() => setIsOpen(true)}
        style={styles.dots}
      />
      <ModalFrame
        isVisible={isOpen}
        setIsVisible={setIsOpen}
        veil={colors.blackOpacity2}
        place="flex-start"
        closesOutside
        label="Chat menu"
      >
        <View style={styles.menu}>
          {choices.map(({ text, onPress }) => (
            <Touchable
              key={text}
              onPress={() => {
                setIsOpen(false);
                onPress();
              }}
              style={styles.choice}
            >
              <ThemedText>{text}</ThemedText>
            </Touchable>
          ))}
        </View>
      </ModalFrame>
    </>
  );
}

const styles = StyleSheet.create({
  dots: { alignItems: 'center', width: widthRatio(8) },
  menu: {
    ...shadows[6],
    alignSelf: 'flex-end',
    marginTop: heightRatio(8),
    marginRight: widthRatio(4),
    paddingVertical: 6,
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  choice: {
    justifyContent: 'center',
    minWidth: widthRatio(45),
    minHeight: 48,
    paddingHorizontal: widthRatio(5),
  },
});
