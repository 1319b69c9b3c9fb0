import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { TextField } from '@/components/inputs/TextField';
import { fonts } from '@/theme';

import { AppText } from './AppText';
import { BaseText } from './BaseText';
import { ThemedText } from './ThemedText';

const lookOf = (text: string) => {
  const { fontFamily, fontWeight } = StyleSheet.flatten(screen.getByText(text).props.style);
  return { fontFamily, fontWeight };
};

test('bold is a family of its own: a phone that is asked for a weight takes another typeface', () => {
  render(
    <>
      <ThemedText fontWeight="bold">property</ThemedText>
      <ThemedText style={{ fontWeight: 700 }}>style</ThemedText>
      <AppText fontWeight="800">styled by properties</AppText>
      <BaseText fontWeight="900" fontFamily={fonts.ltbold}>
        heavier
      </BaseText>
      <ThemedText fontWeight="600">not bold</ThemedText>
      <TextField placeholder="field" style={{ fontWeight: 'bold' }} />
    </>,
  );
  const heavy = { fontFamily: fonts.ltHeavy, fontWeight: undefined };
  expect(['property', 'style', 'styled by properties'].map(lookOf)).toEqual([heavy, heavy, heavy]);
  expect(lookOf('heavier')).toEqual({ ...heavy, fontFamily: fonts.ltbold });
  expect(lookOf('not bold')).toEqual({ ...heavy, fontFamily: fonts.ltmedium });
  expect(screen.getByPlaceholderText('field')).toHaveStyle(heavy);
});
