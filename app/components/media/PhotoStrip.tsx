import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { CrossIcon } from '@/components/icons';
import { IconWidget } from '@/components/icons/IconWidget';
import type { Photos } from '@/hooks/usePhotos';
import { PressCover } from '@/platform/PressCover';
import { colors, hitSlop, widthRatio } from '@/theme';

import { PreviewImage } from './PreviewImage';

type Props = Photos & {
  /** Leaves it to another button to ask for photos. */
  hasAddTile?: boolean;
  /** Of each photo, in layout units. */
  side?: number;
};

/** The photos that go with a form or a message, small. Each can be looked at and taken away again. */
export function PhotoStrip({
  photos,
  remove,
  add,
  isBusy,
  chooser,
  hasAddTile = true,
  side = widthRatio(17),
}: Props) {
  const isAddOffered = hasAddTile && add;
  return (
    <>
      {(photos.length > 0 || isAddOffered) && (
        <View style={styles.strip}>
          {photos.map((photo, index) => (
            <View key={photo.uri}>
              <PreviewImage uri={photo.uri} label={`Photo ${index + 1}`} width={side} height={side} />
              <Touchable
                accessibilityLabel="Remove photo"
                hitSlop={hitSlop}
                onPress={() => remove(photo)}
                style={styles.cross}
              >
                <CrossIcon width={4} height={4} />
              </Touchable>
            </View>
          ))}
          {isAddOffered && (
            <Touchable
              accessibilityLabel="Add photo"
              isLoading={isBusy}
              onPress={add}
              style={[styles.add, { width: side, height: side }]}
            >
              {isBusy ? (
                <ActivityIndicator color={colors.primary} />
              ) : (
                <IconWidget name="plus" size={6} color={colors.primary} />
              )}
            </Touchable>
          )}
          {/* The next photo's cross comes under the thumb that has taken one away. */}
          <PressCover key={photos.length} />
        </View>
      )}
      {chooser}
    </>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: widthRatio(4), paddingTop: 10 },
  cross: {
    position: 'absolute',
    top: -10,
    right: -10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: colors.errorRed,
  },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.primary,
    borderRadius: 4,
  },
});
