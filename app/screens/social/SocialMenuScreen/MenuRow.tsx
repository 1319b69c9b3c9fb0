import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { thumb, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';

const discSize = 40;

/** An icon on a round ground. */
export const Disc = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={[styles.disc, { backgroundColor: color }]}>{children}</View>
);

type Props = {
  /** A `Disc` or an `Avatar`. */
  picture: ReactNode;
  label?: string;
  line?: string;
  isDanger?: boolean;
  isLast?: boolean;
  /** Background of a row that stands out from the others. */
  ground?: string;
  /** Replaces the arrow at the end. */
  right?: ReactNode;
  onPress: () => void;
};

/** Leads somewhere, or does something at once. */
export function MenuRow({ picture, label, line, isDanger, isLast, ground, right, onPress }: Props) {
  const palette = usePalette();
  const divider = !isLast && { borderBottomWidth: 1, borderBottomColor: palette.line };
  return (
    <Touchable onPress={onPress} style={[styles.row, divider, { backgroundColor: ground }]}>
      {picture}
      <View style={styles.texts}>
        <SocialText color={isDanger ? 'danger' : 'text'} fontSize="lead" fontWeight="600">
          {label}
        </SocialText>
        {line && (
          <SocialText color="faded" fontSize="small">
            {line}
          </SocialText>
        )}
      </View>
      {right ?? <SocialIcon name="chevron-forward" color="faded" />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: widthRatio(3.5),
    minHeight: thumb,
    paddingVertical: 10,
    paddingHorizontal: widthRatio(4),
  },
  texts: { flex: 1, gap: 2 },
});
