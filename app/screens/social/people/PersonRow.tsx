import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ThemedText } from '@/components/text/ThemedText';
import { colors, gap, thumb, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialText } from '../look/SocialText';
import { Avatar } from './Avatar';

type Props = {
  /** From `pictureOf`. */
  picture?: ImageSourcePropType;
  /** Shown when there is no picture. */
  letter?: string;
  size?: number;
  name: ReactNode;
  line?: ReactNode;
  /** A button for this person, beside the row. */
  right?: ReactNode;
  /** Without it, the row can't be pressed. */
  onPress?: () => void;
  isDisabled?: boolean;
  /** Without line and margins, for a row in a box of its own. */
  isPlain?: boolean;
};

/** Somebody in a list: a member, a page, or an account of the fleet app. */
export function PersonRow({
  picture,
  letter,
  size = 48,
  name,
  line,
  right,
  onPress,
  isDisabled,
  isPlain,
}: Props) {
  const palette = usePalette();
  const person = (
    <>
      {picture ? (
        <Avatar picture={picture} size={size} />
      ) : (
        <View style={[styles.letter, { width: size, height: size, borderRadius: size / 2 }]}>
          <ThemedText color={colors.white} fontSize="title" fontWeight="700">
            {letter}
          </ThemedText>
        </View>
      )}
      <View style={styles.texts}>
        <SocialText fontWeight="700" numberOfLines={2}>
          {name}
        </SocialText>
        {line && (
          <SocialText color="faded" fontSize="small" numberOfLines={2}>
            {line}
          </SocialText>
        )}
      </View>
    </>
  );
  return (
    <View style={[styles.row, !isPlain && [styles.inList, { borderBottomColor: palette.line }]]}>
      {onPress ? (
        <Touchable isDisabled={isDisabled} onPress={onPress} style={styles.person}>
          {person}
        </Touchable>
      ) : (
        <View style={styles.person}>{person}</View>
      )}
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.columns,
  },
  inList: {
    paddingVertical: 8,
    paddingHorizontal: widthRatio(4),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: gap.columns, minHeight: thumb },
  letter: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.primary },
  texts: { flex: 1, gap: 2 },
});
