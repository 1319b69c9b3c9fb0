import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { gap, heightRatio, widthRatio } from '@/theme';

import { usePalette } from './palette';
import { SocialText } from './SocialText';

type Props = PropsWithChildren<{ title: string; isVisible: boolean; close: () => void }>;

/** A sheet from below with a question, or with choices. */
export function SocialSheet({ title, isVisible, close, children }: Props) {
  const { card } = usePalette();
  return (
    <ModalFrame
      isVisible={isVisible}
      setIsVisible={close}
      animation="slide"
      sheetColor={card}
      veil="rgba(0, 0, 0, 0.5)"
      closesOutside
      label={title}
    >
      <View style={[styles.sheet, { backgroundColor: card }]}>
        <SocialText accessibilityRole="header" fontSize="title" fontWeight="700" textAlign="center">
          {title}
        </SocialText>
        {children}
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: widthRatio(100),
    gap: gap.parts,
    padding: widthRatio(6),
    paddingBottom: heightRatio(5),
    borderTopLeftRadius: widthRatio(5),
    borderTopRightRadius: widthRatio(5),
  },
});
