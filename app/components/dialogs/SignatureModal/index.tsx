import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChevronRightIcon, ResetIcon } from '@/components/icons';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { LogoutButton } from '@/components/buttons/LogoutButton';
import { RemoteImage } from '@/components/media/RemoteImage';
import { RedCrossBtn } from '@/components/buttons/RedCrossBtn';
import { ModalLayout } from '@/components/dialogs/ModalLayout';
import { UserRole } from '@/constants/userRoles';
import { showAlert } from '@/platform/dialogs';
import { useAppSelector } from '@/store/hooks';
import { signatureOf } from '@/records/account';
import { activeUser } from '@/store/selectors';
import { colors, fonts, gap, heightRatio, radius, spacing, thumb, widthRatio } from '@/theme';

import { SignaturePad, type SignaturePadHandle } from './SignaturePad';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /** Opened from the side menu, where the old signature may stay. */
  isSidebar?: boolean;
  /** Called once when saving has ended, even if it has failed. */
  onComplete?: () => void;
};

/** Shows the user's signature and takes a new one. */
export function SignatureModal({ isVisible, setIsVisible, isSidebar, onComplete }: Props) {
  const user = useAppSelector(activeUser);
  const signature = signatureOf(user);
  const pad = useRef<SignaturePadHandle>(null);
  const [isBusy, setIsBusy] = useState(false);
  const [isDrawn, setIsDrawn] = useState(false);

  function followSave(isSaving: boolean) {
    setIsBusy(isSaving);
    if (!isSaving) onComplete?.();
  }

  function close() {
    if (user?.role !== UserRole.Driver || signature) {
      setIsVisible(false);
      return;
    }
    showAlert('Add Signature', 'Add your e-signatures before using the mobile app', [{ text: 'Add' }]);
  }

  return (
    <ModalLayout isVisible={isVisible} setIsVisible={isBusy ? undefined : setIsVisible} veil={colors.gray}>
      <View style={styles.page}>
        <View style={styles.head}>
          {isSidebar ? <RedCrossBtn onPress={() => !isBusy && close()} /> : <View />}
          <LogoutButton isDisabled={isBusy} onLeft={() => setIsVisible(false)} />
        </View>
        <ThemedText accessibilityRole="header" color={colors.primary} fontFamily={fonts.ltbold} fontSize={22}>
          {signature ? 'Update Signature' : 'Add Signature'}
        </ThemedText>
        <ThemedText color={colors.textGrey} textAlign="center" style={styles.hint}>
          {signature
            ? 'Draw your new signature in the box'
            : 'Draw your signature in the box. It stands under your reports.'}
        </ThemedText>

        {/* A notification may change over to another account that has no signature either. */}
        <SignaturePad
          key={user?.id}
          ref={pad}
          height={70}
          setLoader={followSave}
          onOk={() => setIsVisible(false)}
          setIsDrawed={setIsDrawn}
        />

        {signature ? (
          <>
            <ThemedText fontFamily={fonts.ltHeavy}>Your Signature</ThemedText>
            <View style={styles.current}>
              <RemoteImage source={{ uri: signature }} style={styles.signature} resizeMode="contain" />
            </View>
          </>
        ) : null}

        <View style={styles.foot}>
          <Touchable isDisabled={isBusy} onPress={() => pad.current?.wipe()} style={styles.reset}>
            <ResetIcon width={5} height={5} />
            <ThemedText color={colors.primary}>Reset</ThemedText>
          </Touchable>
          <BaseImageButton
            text="Update"
            width={42}
            rightImage={<ChevronRightIcon width={4} height={4} />}
            isDisabled={!isDrawn}
            isLoading={isBusy}
            onPress={() => void pad.current?.save()}
          />
        </View>
      </View>
    </ModalLayout>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.blocks,
  },
  head: {
    width: widthRatio(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  hint: { width: widthRatio(80) },
  current: {
    // Leaves the buttons their room on small phones.
    flexShrink: 1,
    width: widthRatio(80),
    height: heightRatio(14),
    padding: spacing(2),
    borderRadius: radius.field,
    backgroundColor: colors.white,
  },
  signature: { flex: 1 },
  foot: {
    width: widthRatio(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  reset: { minHeight: thumb, flexDirection: 'row', alignItems: 'center', gap: gap.words },
});
