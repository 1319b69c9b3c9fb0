import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';

import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';

type Props = { place?: string | null; /** Beside the name. */ children?: ReactNode };

/** Where a post was written. A press on it does nothing, not even open the post. */
export function PlaceBox({ place, children }: Props) {
  const { box } = usePalette();
  if (!place) return null;
  return (
    <Touchable
      accessible={false}
      accessibilityRole={undefined}
      focusable={false}
      activeOpacity={1}
      style={[styles.box, { backgroundColor: box }]}
    >
      <SocialIcon name="location-outline" size={4.5} color="faded" />
      <SocialText color="faded" fontSize="small" numberOfLines={2} style={styles.name}>
        {place}
      </SocialText>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    maxWidth: '100%',
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 14,
  },
  name: { flexShrink: 1 },
});
