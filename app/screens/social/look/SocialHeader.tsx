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
  /** false: no way back. */
  hasBack?: boolean;
  /**
   * Shows "Cancel" instead of the arrow, where something is written or filled in. Not while that is being sent: leaving
   * wouldn't stop it.
   */
  hasCancel?: boolean;
  /** What the button does; by default it leaves the screen. */
  onBack?: () => void;
  /** Stands at the right end. */
  right?: ReactNode;
};

/** The header of the network's screens. */
export function SocialHeader({ title, hasBack = true, hasCancel, onBack = goBack, right }: Props) {
  const { page, line, text } = usePalette();
  const back = hasCancel ? (
    <Touchable onPress={() => onBack()} style={styles.cancel}>
      <SocialText fontSize="lead">Cancel</SocialText>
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
  // As wide as the other side, so that the title is in the middle.
  side: { minWidth: 64, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  cancel: { minHeight: thumb, minWidth: thumb, justifyContent: 'center' },
});
