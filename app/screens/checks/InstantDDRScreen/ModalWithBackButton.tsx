import { useContext, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { HeaderWithTitleLayout } from '@/components/organisms/HeaderWithTitleLayout';
import { ModalWindow } from '@/platform/ModalWindow';
import { colors } from '@/theme';

type Props = PropsWithChildren<{
  isModalVisible: boolean;
  setModalVisible: (isVisible: boolean) => void;
}>;

const title = 'Add Instant Defect';

/** A page over the screen, with a way back to it. What it holds is made anew at each opening. */
export function ModalWithBackButton({ isModalVisible, setModalVisible, children }: Props) {
  const insets = useContext(SafeAreaInsetsContext);
  const close = () => setModalVisible(false);
  return (
    <ModalWindow isVisible={isModalVisible} animation="slide" onClose={close} label={title}>
      <View style={[styles.page, { paddingTop: insets?.top, paddingBottom: insets?.bottom }]}>
        <HeaderWithTitleLayout title={title} onBackPress={close}>
          {children}
        </HeaderWithTitleLayout>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
