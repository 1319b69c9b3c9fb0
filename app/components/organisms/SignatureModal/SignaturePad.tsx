import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { UserRole } from '@/constants/userRoles';
import { DrawingPad, type DrawingPadHandle } from '@/platform/DrawingPad';
import { authService } from '@/services/authService';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { activeUser } from '@/store/selectors';
import { updateSignatorySignature } from '@/store/slices/authSlice';
import { colors, heightRatio, widthRatio } from '@/theme';

export type SignaturePadHandle = { wipe: () => void; save: () => Promise<void> };

type Props = {
  ref?: Ref<SignaturePadHandle>;
  /** Called with true when a save starts and with false when it has ended. */
  setLoader: (isSaving: boolean) => void;
  /** Percent of the window's width, both. */
  width?: number;
  height?: number;
  handleEmpty?: () => void;
  onOk?: () => void;
  setIsDrawed: (isDrawn: boolean) => void;
};

/** Takes the active user's signature and gives it to the back end. */
export function SignaturePad({ ref, setLoader, width = 80, height, handleEmpty, onOk, setIsDrawed }: Props) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(activeUser);
  const pad = useRef<DrawingPadHandle>(null);

  async function post(signature: string) {
    if (user?.role === UserRole.Signatory) {
      const { data } = await authService.updateSignatorySignature(String(user.id), signature);
      dispatch(updateSignatorySignature(data.signatory.digital_signature_image_url));
      onOk?.();
    }
    if (user?.role === UserRole.Driver) {
      await authService.updateDriverSignature(String(user.id), signature);
      onOk?.();
    }
  }

  async function save() {
    const signature = await pad.current?.read();
    if (!signature) {
      handleEmpty?.();
      return;
    }
    setLoader(true);
    await post(signature).catch(() => undefined);
    pad.current?.wipe();
    setLoader(false);
  }

  useImperativeHandle(ref, () => ({ wipe: () => pad.current?.wipe(), save }));

  const size = { width: widthRatio(width), height: height ? widthRatio(height) : heightRatio(35) };
  return (
    <View style={[styles.pad, size]}>
      <DrawingPad ref={pad} label="Sign" onStrokeEnd={() => setIsDrawed(true)} />
    </View>
  );
}

const styles = StyleSheet.create({
  pad: { borderWidth: 1, borderColor: colors.borderGrey, backgroundColor: colors.white, overflow: 'hidden' },
});
