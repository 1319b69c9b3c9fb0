import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { UserRole } from '@/constants/userRoles';
import { DrawingPad, type DrawingPadHandle } from '@/platform/DrawingPad';
import { toasting } from '@/platform/toasts';
import { signatureOf } from '@/records/account';
import { refusalText, signOnce } from '@/services/api';
import { authService } from '@/services/authService';
import { useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { store } from '@/store/store';
import { colors, heightRatio, spacing, widthRatio } from '@/theme';

export type SignaturePadHandle = { wipe: () => void; save: () => Promise<void> };

type Props = {
  ref?: Ref<SignaturePadHandle>;
  /** Called with true when saving begins, and with false when it ends. */
  setLoader: (isSaving: boolean) => void;
  /** Both in percent of the window's width. */
  width?: number;
  height?: number;
  handleEmpty?: () => void;
  onOk?: () => void;
  setIsDrawed: (isDrawn: boolean) => void;
};

const saves: Partial<Record<UserRole, (userId: string, signature: string) => Promise<unknown>>> = {
  [UserRole.Signatory]: authService.updateSignatorySignature,
  [UserRole.Driver]: authService.updateDriverSignature,
};

/** Takes the active user's signature and saves it at the back end. */
export function SignaturePad({ ref, setLoader, width = 80, height, handleEmpty, onOk, setIsDrawed }: Props) {
  const user = useAppSelector(activeUser);
  const pad = useRef<DrawingPadHandle>(null);
  const [isBlank, setIsBlank] = useState(true);

  async function post(signature: string) {
    const save = saves[user?.role as UserRole];
    if (!user || !save) return;
    const isReplaced = async () => {
      await authService.getActiveUserData();
      const present = signatureOf(activeUser(store.getState()));
      return Boolean(present) && present !== signatureOf(user);
    };
    await signOnce(save(String(user.id), signature), isReplaced);
    onOk?.();
  }

  async function save() {
    const signature = await pad.current?.read();
    if (!signature) {
      handleEmpty?.();
      return;
    }
    setLoader(true);
    // After a failure, the drawing stays for another try.
    await post(signature).then(wipe, refusal =>
      toasting.showToast(refusalText(refusal) || 'Please try again later'),
    );
    setLoader(false);
  }

  function wipe() {
    pad.current?.wipe();
    setIsBlank(true);
  }

  useImperativeHandle(ref, () => ({ wipe, save }));

  const size = { width: widthRatio(width), height: height ? widthRatio(height) : heightRatio(35) };
  return (
    <View style={[styles.pad, size]}>
      <DrawingPad
        ref={pad}
        label="Sign"
        onStrokeBegin={() => setIsBlank(false)}
        onStrokeEnd={() => setIsDrawed(true)}
      />
      {isBlank && (
        <View style={styles.hint}>
          <ThemedText color={colors.textGrey}>Sign</ThemedText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pad: { borderWidth: 1, borderColor: colors.borderGrey, backgroundColor: colors.white, overflow: 'hidden' },
  hint: {
    position: 'absolute',
    bottom: heightRatio(5),
    left: widthRatio(8),
    right: widthRatio(8),
    alignItems: 'center',
    paddingTop: spacing(2),
    borderTopWidth: 1,
    borderTopColor: colors.borderGrey,
    pointerEvents: 'none',
  },
});
