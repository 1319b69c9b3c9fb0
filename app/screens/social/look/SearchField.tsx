import { StyleSheet } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { FieldBox } from '@/components/inputs/FieldBox';
import { TextField, type TextFieldProps } from '@/components/inputs/TextField';
import { gap, spacing, widthRatio } from '@/theme';

import { usePalette } from './palette';
import { SocialIcon } from './SocialIcon';

type Props = Omit<TextFieldProps, 'value' | 'onChangeText' | 'style'> & {
  value: string;
  onChangeText: (text: string) => void;
  /** What the cross does besides emptying the field. */
  onClear?: () => void;
};

/** The field above a search for people, posts or places. A cross empties it. */
export function SearchField({ onClear, ...field }: Props) {
  const { box, text, faded, outline, accent } = usePalette();
  return (
    <FieldBox activeColor={accent} style={[styles.box, { backgroundColor: box, borderColor: outline }]}>
      <SocialIcon name="search" size={5} color="faded" />
      <TextField
        placeholderTextColor={faded}
        returnKeyType="search"
        autoCorrect={false}
        {...field}
        style={{ color: text }}
      />
      {field.value !== '' && (
        <VectorIconBtn
          name="close-circle"
          iconType="Ionicons"
          size={5.5}
          color={faded}
          accessibilityLabel="Clear"
          onPress={onClear ?? (() => field.onChangeText(''))}
        />
      )}
    </FieldBox>
  );
}

const styles = StyleSheet.create({
  box: { gap: gap.words, marginHorizontal: widthRatio(4), marginVertical: spacing(2), paddingHorizontal: 12 },
});
