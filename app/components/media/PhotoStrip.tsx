import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { CrossIcon } from '@/components/icons';
import { IconWidget } from '@/components/icons/IconWidget';
import type { Photos } from '@/components/media/usePhotos';
import { PressCover } from '@/platform/PressCover';
import { colors, hitSlop, spacing, widthRatio } from '@/theme';

import { PreviewImage } from './PreviewImage';

type Props = Photos & {
  /** false: another button asks for photos. */
  hasAddTile?: boolean;
  /** Side of each photo, in layout units. */
  side?: number;
};

/** The room above the photos, into which their crosses reach. */
export const crossRoom = 15;

/** Small previews of the photos that go with a form or message. Each can be enlarged and removed. */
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
          {/* Once a photo is removed, the next one's cross moves under the thumb: the second press of a glove would remove
              that, too. */}
          <PressCover key={photos.length} />
        </View>
      )}
      {chooser}
    </>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing(4), paddingTop: crossRoom },
  // Far enough within the photo to leave a thumb its room: what stands beside and above would take presses there.
  cross: {
    position: 'absolute',
    top: -5,
    right: -5,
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
