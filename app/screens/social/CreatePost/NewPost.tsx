import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VectorIconBtn, type VectorIconBtnProps } from '@/components/buttons/VectorIconBtn';
import { toasting } from '@/components/dialogs/toasting';
import { PhotoStrip } from '@/components/media/PhotoStrip';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { usePickedPhotos } from '@/hooks/usePickedPhotos';
import { useSave } from '@/hooks/useSave';
import { useKeptAtEnd, useUnsent } from '@/hooks/useUnsent';
import { resetTo, screens, socialScreens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import type { SocialPlace } from '@/records/social';
import { refusalText } from '@/services/api';
import { socialService } from '@/services/socialService';
import { spacing, widthRatio } from '@/theme';
import type { UploadFile } from '@/utils/formParts';

import { usePalette } from '../look/palette';
import { actingId } from '../people/useActing';
import { PlaceBox } from '../posts/PlaceBox';
import { CaptionPage } from './CaptionPage';
import { PlaceSearch } from './PlaceSearch';

const mostPhotos = 5;
const pickFailures = { gallery: 'Failed to pick images', camera: 'Failed to take photo' };

type Draft = { caption: string; place?: SocialPlace; post_media: UploadFile[] };

export function NewPost() {
  const { unsent, keepUnsent } = useUnsent<Draft>('post');
  const [caption, setCaption] = useState(unsent?.caption ?? '');
  const [place, setPlace] = useState(unsent?.place);
  const [isSearching, setIsSearching] = useState(false);
  const photos = usePickedPhotos(
    mostPhotos,
    from => showAlert('Error', pickFailures[from]),
    unsent?.post_media,
  );
  const { isSaving, save } = useSave();
  const own = useOwnRoute();
  const keep = () => keepUnsent({ caption, place, post_media: photos.photos });
  useKeptAtEnd(() => !isSaving && keep());

  const publish = () =>
    save({
      send: () =>
        socialService.createPost({
          caption,
          user_id: actingId(),
          ...(place && { place_lat: place.lat, place_lon: place.lon, place: place.display_name ?? '' }),
          post_media: photos.photos,
        }),
      onSaved: (_, isHere) => {
        if (!isHere) return toasting.showToast('Your post is published', 'success');
        if (own.isFocused()) resetTo(screens.loader, socialScreens.dashboard);
        else own.close();
      },
      onRefused: (refusal, isHere) => {
        if (!isHere) keep();
        showAlert('Error', refusalText(refusal) || 'Failed to create post');
      },
    });

  const { pick } = photos;
  return (
    <CaptionPage
      caption={caption}
      setCaption={setCaption}
      sendLabel="Post"
      isReady={(caption.trim() !== '' || photos.photos.length > 0) && !photos.isBusy}
      isSending={isSaving}
      onSend={publish}
    >
      <View style={styles.actions}>
        <Action
          name="image-outline"
          accessibilityLabel="Add photo"
          onPress={pick && (() => pick('gallery'))}
        />
        <Action
          name="camera-outline"
          accessibilityLabel="Take photo"
          onPress={pick && (() => pick('camera'))}
        />
        <Action name="location-outline" accessibilityLabel="Add place" onPress={() => setIsSearching(true)} />
      </View>
      <View style={styles.added}>
        <PlaceBox place={place?.display_name}>
          <RemovePlace onPress={() => setPlace(undefined)} />
        </PlaceBox>
        <PhotoStrip {...photos} hasAddTile={false} side={widthRatio(26)} />
      </View>
      <PlaceSearch
        isVisible={isSearching}
        place={place}
        setPlace={setPlace}
        close={() => setIsSearching(false)}
      />
    </CaptionPage>
  );
}

/** Without an operation it can't be pressed. */
function Action(button: Pick<VectorIconBtnProps, 'name' | 'accessibilityLabel' | 'onPress'>) {
  const { accent, outline } = usePalette();
  const isDisabled = !button.onPress;
  return (
    <VectorIconBtn
      {...button}
      iconType="Ionicons"
      size={6.5}
      color={isDisabled ? outline : accent}
      isDisabled={isDisabled}
    />
  );
}

const RemovePlace = ({ onPress }: { onPress: () => void }) => (
  <VectorIconBtn
    name="close-circle"
    iconType="Ionicons"
    size={5.5}
    color={usePalette().danger}
    accessibilityLabel="Remove place"
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: spacing(5), paddingHorizontal: widthRatio(4), paddingVertical: 10 },
  // The crosses of the photos reach over their corners, and thumbs further still.
  added: { gap: spacing(2), paddingHorizontal: widthRatio(4), paddingVertical: spacing(3) },
});
