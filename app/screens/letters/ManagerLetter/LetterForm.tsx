import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormBody } from '@/components/layout/FormBody';
import { ThemedText } from '@/components/text/ThemedText';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { sayWhyAfter, textAbout, useSave } from '@/hooks/useSave';
import { showAlert } from '@/platform/dialogs';
import { openPopup, toasting } from '@/platform/toasts';
import { signOnce } from '@/services/api';
import { spacing, widthRatio } from '@/theme';

type Props = PropsWithChildren<{
  /** Stays in view above the letter. */
  banner?: ReactNode;
  /** Name of the driver who gets the letter. */
  driver?: string;
  /** What is still missing, shown above the button. */
  needs?: string;
  /** If set, the button shows this message instead of sending. */
  missing?: string;
  send: () => Promise<unknown>;
  /** Asks the back end whether the driver has the letter, although no answer has come. */
  isIssued: () => Promise<boolean>;
  /** Keeps what was entered for the next visit, if sending has failed after the letter was left. */
  keepUnsent: () => void;
}>;

/** A letter that is being written, with the button that sends it to the driver. */
export function LetterForm({
  banner,
  driver = 'driver',
  needs,
  missing,
  send,
  isIssued,
  keepUnsent,
  children,
}: Props) {
  const { isSaving, save } = useSave();
  const { close } = useOwnRoute();

  function sendToDriver() {
    if (missing) return showAlert('Error', missing);
    void save({
      send: () => signOnce(send(), isIssued),
      onSaved: (words, { isHere, isInFront }) => {
        // Names the driver if another screen is in front, which may be another letter.
        const description = `Successfully sent to ${isInFront ? 'driver' : driver}`;
        // The back end has words if the driver already had a letter, maybe from another manager.
        if (words) toasting.showToast(textAbout(driver, words, isInFront));
        else openPopup({ title: 'Success', description, status: 'success' });
        if (isHere) close();
      },
      onRefused: sayWhyAfter(`The letter to ${driver} was not sent.`),
      keep: keepUnsent,
    });
  }

  return (
    <>
      {banner}
      <FormBody
        foot={needs && <ThemedText role="status">{needs}</ThemedText>}
        button={{
          text: 'Send to Driver',
          isDisabled: Boolean(needs),
          isLoading: isSaving,
          onPress: sendToDriver,
        }}
      >
        <View style={styles.letter}>{children}</View>
      </FormBody>
    </>
  );
}

const styles = StyleSheet.create({
  letter: { gap: spacing(4), width: widthRatio(92) },
});
