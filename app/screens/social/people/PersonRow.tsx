import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { thumb, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialText } from '../look/SocialText';
import { Avatar } from './Avatar';

type Props = {
  /** Of `pictureOf`. */
  picture: ImageSourcePropType;
  size?: number;
  name: ReactNode;
  line?: ReactNode;
  /** What is done about this person, beside the row. */
  right?: ReactNode;
  /** Without it the row takes no press. */
  onPress?: () => void;
  isDisabled?: boolean;
};

/** Somebody in a list: a member, a page, an account of the fleet app. */
export function PersonRow({ picture, size = 48, name, line, right, onPress, isDisabled }: Props) {
  const palette = usePalette();
  const person = (
    <>
      <Avatar picture={picture} size={size} />
      <View style={styles.texts}>
        <SocialText fontWeight="700" numberOfLines={2}>
          {name}
        </SocialText>
        {line && (
          <SocialText color="faded" fontSize={13} numberOfLines={2}>
            {line}
          </SocialText>
        )}
      </View>
    </>
  );
  return (
    <View style={[styles.row, { borderBottomColor: palette.line }]}>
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
    gap: widthRatio(3),
    paddingVertical: 8,
    paddingHorizontal: widthRatio(4),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: widthRatio(3), minHeight: thumb },
  texts: { flex: 1, gap: 2 },
});
