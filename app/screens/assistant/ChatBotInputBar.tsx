import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { CrossIcon } from '@/components/icons';
import { BorderedTextInput } from '@/components/inputs/BorderedTextInput';
import { PressCover } from '@/platform/PressCover';
import { colors, globalStyles, spacing, thumb, widthRatio } from '@/theme';

import { AskIcon, MagnifierIcon } from './icons';

type Props = {
  isListening: boolean;
  inputValue: string;
  onChangeInputField: (text: string) => void;
  /** An answer is awaited. */
  disabledInput: boolean;
  OnRequestClose: () => void;
  onSubmitSocket: () => void;
};

/** The field for questions. The microphone lies over its left end. */
export function ChatBotInputBar(props: Props) {
  const { isListening, inputValue, onChangeInputField, disabledInput, OnRequestClose, onSubmitSocket } =
    props;
  return (
    <View style={[styles.bar, isListening && styles.hidden]}>
      <BorderedTextInput
        accessibilityLabel="Ask RUVO anything"
        placeholder="Ask RUVO anything"
        placeholderTextColor={colors.aiDarkShadedGrey}
        multiline
        bgColor={colors.aiThemeBgColor}
        color={colors.white}
        borderWidth={0}
        paddingTop={spacing(3)}
        value={inputValue}
        onChange={onChangeInputField}
        isDisabled={disabledInput}
        leftBorder
        rightBorder
        leftElement={<View style={styles.microphone} />}
        rightElement={
          <View>
            <RightEnd
              isWaiting={disabledInput}
              isEmpty={inputValue === ''}
              onCancel={OnRequestClose}
              onSend={onSubmitSocket}
            />
            {/* "Cancel" appears where "Send" was. */}
            <PressCover key={String(disabledInput)} />
          </View>
        }
      />
    </View>
  );
}

type EndProps = { isWaiting: boolean; isEmpty: boolean; onCancel: () => void; onSend: () => void };

function RightEnd({ isWaiting, isEmpty, onCancel, onSend }: EndProps) {
  if (isWaiting)
    return (
      <Touchable accessibilityLabel="Cancel" onPress={onCancel} style={globalStyles.iconButton}>
        <CrossIcon width={5} height={5} />
      </Touchable>
    );
  if (isEmpty)
    return (
      <View style={globalStyles.iconButton}>
        <MagnifierIcon width={6} height={6} />
      </View>
    );
  return (
    <Touchable accessibilityLabel="Send" onPress={onSend} style={globalStyles.iconButton}>
      <AskIcon width={8} height={8} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', paddingVertical: spacing(2), paddingHorizontal: widthRatio(4) },
  hidden: { opacity: 0 },
  microphone: { width: thumb },
});
