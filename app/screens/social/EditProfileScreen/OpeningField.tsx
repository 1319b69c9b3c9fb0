import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { thumb, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialText } from '../look/SocialText';

type Props = PropsWithChildren<{
  label: string;
  /** Stands in the row while the field is closed. */
  value: string;
  /** The same where there is no value: "+ Write bio". */
  invitation: string;
  isOpen: boolean;
  onOpen: () => void;
}>;

export const Labelled = ({ label, children }: PropsWithChildren<{ label: string }>) => (
  <View style={styles.labelled}>
    <SocialText fontWeight="700">{label}</SocialText>
    {children}
  </View>
);

/** A row that a tap opens. Children are the field and its buttons. */
export function OpeningField({ label, value, invitation, isOpen, onOpen, children }: Props) {
  const { box, outline } = usePalette();
  return (
    <Labelled label={label}>
      {isOpen ? (
        children
      ) : (
        <Touchable
          accessibilityLabel={`${label}: ${value || invitation}`}
          onPress={onOpen}
          style={[styles.row, { backgroundColor: box, borderColor: outline }]}
        >
          <SocialText color={value ? 'text' : 'accent'}>{value || invitation}</SocialText>
        </Touchable>
      )}
    </Labelled>
  );
}

const styles = StyleSheet.create({
  labelled: { gap: 6 },
  row: {
    justifyContent: 'center',
    minHeight: thumb,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: widthRatio(2),
  },
});
