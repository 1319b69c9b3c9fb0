import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import type { ModalWindowProps } from '@/platform/ModalWindow';
import { colors } from '@/theme';

import { ModalFrame } from './ModalFrame';

type Props = PropsWithChildren<{
  title: string;
  isVisible?: boolean;
  onClose: () => void;
  /** Shows a cross instead of the back button, for a page that is filled in and closed. */
  hasCross?: boolean;
  animation?: ModalWindowProps['animation'];
}>;

/** A page over the screen, with a way back to it. The content is made anew each time it opens. */
export function PageModal({
  title,
  isVisible = true,
  onClose,
  hasCross,
  animation = 'slide',
  children,
}: Props) {
  return (
    <ModalFrame
      isVisible={isVisible}
      setIsVisible={onClose}
      animation={animation}
      veil={colors.white}
      label={title}
    >
      <View style={styles.page}>
        <HeaderWithTitleLayout
          title={title}
          isShowBack={!hasCross}
          onBackPress={onClose}
          isCrossEnabled={hasCross}
          onCrossPress={onClose}
        >
          {children}
        </HeaderWithTitleLayout>
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignSelf: 'stretch' } });
