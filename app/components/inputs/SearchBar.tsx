import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { SearchIcon } from '@/components/icons';
import { colors, widthRatio } from '@/theme';
import { FieldBox } from './FieldBox';
import { TextField, type TextFieldProps } from './TextField';

import { FieldEnd } from './input/FieldEnd';

type Props = Omit<TextFieldProps, 'onChange' | 'onChangeText' | 'style'> & {
  onChange?: (text: string) => void;
  rightElement?: ReactNode;
  isLoading?: boolean;
};

/** The search field above a list. */
export function SearchBar({ onChange, rightElement, isLoading, ...field }: Props) {
  return (
    <FieldBox style={styles.box}>
      <FieldEnd side="left">
        <SearchIcon width={7} height={7} />
      </FieldEnd>
      <TextField returnKeyType="search" {...field} onChangeText={onChange} style={styles.field} />
      <FieldEnd side="right">{rightElement}</FieldEnd>
      {isLoading ? <ActivityIndicator color={colors.primary} style={styles.spinner} /> : null}
    </FieldBox>
  );
}

const styles = StyleSheet.create({
  box: { width: widthRatio(90), height: 50, paddingHorizontal: widthRatio(2), borderRadius: 10 },
  field: { height: '100%', fontSize: 17 },
  spinner: { marginLeft: 8 },
});
