import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { gap, radius, spacing, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';

type Props = PropsWithChildren<{
  isVisible: boolean;
  close: () => void;
  icon: string;
  color: 'good' | 'warning';
  title: string;
  text: string;
}>;

/** Says what became of an application. The children are buttons. */
export function JobDialog({ isVisible, close, icon, color, title, text, children }: Props) {
  const { card } = usePalette();
  return (
    <ModalFrame isVisible={isVisible} setIsVisible={close} veil="rgba(0, 0, 0, 0.5)" label={title}>
      <View style={[styles.card, { backgroundColor: card }]}>
        <View style={styles.icon}>
          <SocialIcon name={icon} size={16} color={color} />
        </View>
        <SocialText accessibilityRole="header" fontSize="title" fontWeight="700" textAlign="center">
          {title}
        </SocialText>
        <SocialText color="faded" textAlign="center">
          {text}
        </SocialText>
        {children}
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  card: { width: widthRatio(85), gap: gap.parts, padding: spacing(6), borderRadius: radius.panel },
  icon: { alignItems: 'center' },
});
