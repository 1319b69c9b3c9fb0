import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { FieldBox } from '@/components/inputs/FieldBox';
import { TextField } from '@/components/inputs/TextField';
import { colors, heightRatio, textRatio, widthRatio } from '@/theme';

type Props = {
  /** A code of four characters fills the boxes; taking it away empties them. */
  value?: string;
  /** Called when all boxes are filled. If the code is refused, the caller calls `reset`. */
  onOTPComplete: (code: string, reset: () => void) => void;
  /** Called with what is in the boxes while some are empty. */
  onPart?: (characters: string) => void;
  /** Percent of the window. */
  boxWidth?: number;
  boxHeight?: number;
  width?: number;
};

const empty = ['', '', '', ''];
const last = empty.length - 1;

/** Takes a code of four characters, with a box for each. */
export function OTPInput({
  value = '',
  onOTPComplete,
  onPart,
  boxWidth = 13,
  boxHeight = 13,
  width = 90,
}: Props) {
  const boxes = useRef<(TextInput | null)[]>([]);
  const [characters, setCharacters] = useState(empty);
  const [taken, setTaken] = useState('');

  const focus = (index: number) => boxes.current[index]?.focus();

  const reset = () => {
    setCharacters(empty);
    focus(0);
  };

  const isWhole = value.length === empty.length;
  if (value !== taken) {
    setTaken(value);
    if (isWhole || !value) setCharacters(isWhole ? value.split('') : empty);
  }
  const reportValue = useEffectEvent(() => {
    if (isWhole) onOTPComplete(value, reset);
  });
  useEffect(() => reportValue(), [value]);

  const change = (index: number, text: string) => {
    if (text.length > 1) return;
    if (text && index < last) focus(index + 1);
    if (!text && index > 0) focus(index - 1);
    const next = characters.map((character, place) => (place === index ? text : character));
    setCharacters(next);
    if (next.every(Boolean)) onOTPComplete(next.join(''), reset);
    else onPart?.(next.join(''));
  };

  return (
    <View style={[styles.row, { width: widthRatio(width) }]}>
      {characters.map((character, index) => (
        <FieldBox
          key={index}
          style={[styles.box, { width: widthRatio(boxWidth), height: heightRatio(boxHeight) }]}
        >
          <TextField
            ref={box => {
              boxes.current[index] = box;
            }}
            accessibilityLabel={`Character ${index + 1} of ${empty.length}`}
            keyboardType="numeric"
            maxLength={1}
            selectTextOnFocus
            value={character}
            onChangeText={text => change(index, text)}
            onKeyPress={event => {
              if (event.nativeEvent.key !== 'Backspace' || character || index === 0) return;
              // Otherwise a browser would go on and delete the character in the box before.
              event.preventDefault();
              focus(index - 1);
            }}
            style={styles.character}
          />
        </FieldBox>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  box: { borderRadius: 8 },
  character: {
    height: '100%',
    textAlign: 'center',
    fontSize: textRatio('heading'),
    color: colors.primary,
  },
});
