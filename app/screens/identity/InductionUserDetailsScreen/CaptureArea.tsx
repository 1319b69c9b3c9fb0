import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { IconWidget } from '@/components/icons/IconWidget';
import { ThemedText } from '@/components/text/ThemedText';
import { Touchable } from '@/components/buttons/Touchable';
import { takeSnapshot } from '@/platform/viewSnapshot';
import { colors, gap, heightRatio, radius, widthRatio } from '@/theme';
import { quietly } from '@/utils/quietly';

import type { CardSide } from '../cardReading/determineDocumentType';
import type { Card } from './useCards';

const sides: { side: CardSide; name: string }[] = [
  { side: 'front', name: 'Front' },
  { side: 'back', name: 'Back' },
];

const settlingMs = 500;

type Props = {
  /** The card's title, for those who can't see which card the tiles belong to. */
  title: string;
  photos: Card['photos'];
  onPress: (side: CardSide) => void;
  /** Called with one picture of both photos once they are drawn; with nothing if that has failed. */
  onSnapshot: (picture: string | undefined) => void;
};

/** Two tiles for the photos of a card's front and back. */
export function CaptureArea({ title, photos, onPress, onSnapshot }: Props) {
  const area = useRef<View>(null);
  const [drawn, setDrawn] = useState<Card['photos']>({});
  const areDrawn = sides.every(({ side }) => photos[side] && photos[side] === drawn[side]);

  const keep = useEffectEvent(onSnapshot);
  useEffect(() => {
    if (!areDrawn) return;
    // A photo may be replaced while the picture is being taken.
    let isWanted = true;
    const timer = setTimeout(async () => {
      const picture = await quietly(takeSnapshot(area), 'The photos of a card could not be made into one.');
      if (isWanted) keep(picture);
    }, settlingMs);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [areDrawn, photos]);

  return (
    <View ref={area} collapsable={false} style={styles.area}>
      {sides.map(({ side, name }) => (
        <View key={side} style={styles.side}>
          <ThemedText>{name}</ThemedText>
          <Touchable
            accessibilityLabel={`${title}, ${name}`}
            onPress={() => onPress(side)}
            style={[styles.tile, !photos[side] && styles.empty]}
          >
            {photos[side] ? (
              <Image
                source={{ uri: photos[side] }}
                resizeMode="stretch"
                fadeDuration={0}
                onLoadEnd={() => setDrawn(held => ({ ...held, [side]: photos[side] }))}
                style={StyleSheet.absoluteFill}
              />
            ) : (
              <>
                <IconWidget name="plus-circle" size={9} />
                <ThemedText color={colors.primary}>{name}</ThemedText>
              </>
            )}
          </Touchable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: gap.parts, backgroundColor: colors.white },
  side: { gap: gap.lines },
  tile: {
    width: widthRatio(80),
    height: heightRatio(25),
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.words,
    overflow: 'hidden',
    borderRadius: radius.card,
  },
  empty: {
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.borderGrey,
    backgroundColor: colors.gray,
  },
});
