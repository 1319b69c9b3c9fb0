import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { ScreenHeader } from '@/components/layout/ScreenHeader';
import { goBack } from '@/navigation';
import { thumb } from '@/theme';

import { usePalette } from './palette';
import { SocialText } from './SocialText';

type Props = {
  title?: string;
  /** Without it nothing leads back. */
  hasBack?: boolean;
  /** "Cancel" in the place of the arrow: for what is written or filled in. */
  hasCancel?: boolean;
  /** Without it the button leads back. */
  onBack?: () => void;
  /** One button, say. */
  right?: ReactNode;
};

/** The header of the network's screens. */
export function SocialHeader({ title, hasBack = true, hasCancel, onBack = goBack, right }: Props) {
  const { page, line, text } = usePalette();
  const back = hasCancel ? (
    <Touchable onPress={() => onBack()} style={styles.cancel}>
      <SocialText fontSize={16}>Cancel</SocialText>
    </Touchable>
  ) : (
    <VectorIconBtn name="chevron-back" iconType="Ionicons" size={7} color={text} onPress={() => onBack()} />
  );
  return (
    <ScreenHeader
      title={title}
      backgroundColor={page}
      borderBottomColor={line}
      color={text}
      leftComponent={<View style={styles.side}>{hasBack && back}</View>}
      rightComponent={<View style={[styles.side, styles.right]}>{right}</View>}
    />
  );
}

const styles = StyleSheet.create({
  // As wide as the other, so that the title stands in the middle.
  side: { minWidth: 64, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  cancel: { minHeight: thumb, minWidth: thumb, justifyContent: 'center' },
});
