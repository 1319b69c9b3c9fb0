import { useState, type PropsWithChildren, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { WindowPressCover } from '@/platform/PressCover';
import { gap, radius, thumb } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialButton, type SocialButtonLook } from '../look/SocialButton';
import { SocialText } from '../look/SocialText';

type Button = { label: string; isDisabled?: boolean; onPress?: () => void };

type Props = {
  isDisabled?: boolean;
  label: string;
  /** Shown while the field is closed. */
  value: string;
  /** Shown instead of an empty value: "+ Write bio". */
  invitation: string;
  field: ReactElement;
  /** Both buttons close the field. */
  cancel: Button;
  save?: Button | false;
};

export const Labelled = ({ label, children }: PropsWithChildren<{ label: string }>) => (
  <View style={styles.labelled}>
    <SocialText fontWeight="700">{label}</SocialText>
    {children}
  </View>
);

/** A row that opens a text field when it is pressed. */
export function OpeningField({ isDisabled, label, value, invitation, field, cancel, save }: Props) {
  const { box, outline } = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  const drawButton = (button: Button, look?: SocialButtonLook) => (
    <SocialButton
      look={look}
      isDisabled={button.isDisabled}
      onPress={() => {
        button.onPress?.();
        setIsOpen(false);
      }}
    >
      {button.label}
    </SocialButton>
  );
  return (
    <Labelled label={label}>
      {isOpen ? (
        <>
          {field}
          <View style={styles.buttons}>
            {drawButton(cancel, 'outlined')}
            {save && drawButton(save)}
          </View>
          {/* When the field closes, the rows below move up: the second press of a glove would fall on one of them. */}
          <WindowPressCover />
        </>
      ) : (
        <Touchable
          isDisabled={isDisabled}
          accessibilityLabel={`${label}: ${value || invitation}`}
          onPress={() => setIsOpen(true)}
          style={[styles.row, { backgroundColor: box, borderColor: outline }]}
        >
          <SocialText color={isDisabled ? 'faded' : value ? 'text' : 'accent'}>
            {value || invitation}
          </SocialText>
        </Touchable>
      )}
    </Labelled>
  );
}

const styles = StyleSheet.create({
  labelled: { gap: 6 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: gap.columns },
  row: {
    justifyContent: 'center',
    minHeight: thumb,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: radius.field,
  },
});
