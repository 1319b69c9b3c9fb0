import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { VectorIconBtn, type VectorIconBtnProps } from '@/components/buttons/VectorIconBtn';
import { PhotoStrip } from '@/components/media/PhotoStrip';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { usePickedPhotos } from '@/components/media/usePickedPhotos';
import { useSave } from '@/hooks/useSave';
import { resetTo, screens, socialScreens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { refusalText } from '@/services/api';
import { socialService } from '@/services/socialService';
import { gap, spacing, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { actingId } from '../people/useActing';
import { PlaceBox } from '../posts/PlaceBox';
import { CaptionPage } from './CaptionPage';
import { PlaceSearch } from './PlaceSearch';
import { usePostDraft } from './usePostDraft';

const mostPhotos = 5;
const pickFailures = { gallery: 'Failed to pick images', camera: 'Failed to take photo' };
const whereItIs = 'Begin a new post to find it again and send it.';

export function NewPost() {
  const { draft, keep, publish } = usePostDraft();
  const [caption, setCaption] = useState(draft.caption);
  const [place, setPlace] = useState(draft.place);
  const [isSearching, setIsSearching] = useState(false);
  const { photos, ...picker } = usePickedPhotos(
    mostPhotos,
    from => showAlert('Error', pickFailures[from]),
    draft.photos,
    draft.isPhotographed,
  );
  const { isSaving, save } = useSave();
  const { accent } = usePalette();
  const own = useOwnRoute();
  const keepWritten = useEffectEvent(keep);
  useEffect(
    () => keepWritten({ caption, place, photos, isPhotographed: picker.isBusy }),
    [caption, place, photos, picker.isBusy],
  );

  const post = () =>
    save({
      send: () =>
        publish({ caption, place, photos }, () =>
          socialService.createPost({
            caption,
            user_id: actingId(),
            ...(place && { place_lat: place.lat, place_lon: place.lon, place: place.display_name ?? '' }),
            post_media: photos,
          }),
        ),
      onSaved: (_, { isHere }) => {
        if (!isHere) return toasting.showToast('Your post is published', 'success');
        if (own.isFocused()) resetTo(screens.loader, socialScreens.dashboard);
        else own.close();
      },
      onRefused: (refusal, { isHere }) => {
        const reason = refusalText(refusal) || 'Failed to create post';
        if (isHere) showAlert('Error', reason);
        // Somebody who is on another screen must not take this for a message of that one.
        else showAlert('Your post is not published', `${reason}\n\n${whereItIs}`);
      },
    });

  const { pick } = picker;
  return (
    <CaptionPage
      caption={caption}
      setCaption={setCaption}
      sendLabel="Post"
      isReady={(caption.trim() !== '' || photos.length > 0) && !picker.isBusy}
      isSending={isSaving}
      onSend={post}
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
        <PhotoStrip {...picker} photos={photos} hasAddTile={false} side={widthRatio(26)} />
        {/* Phones need seconds to rewrite large photos. */}
        {picker.isBusy && (
          <ActivityIndicator accessibilityLabel="Adding photos" size="large" color={accent} />
        )}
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

/** A button below the caption. Without `onPress` it is disabled. */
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
  // Leaves room for the crosses of the photos, which reach over their corners.
  added: { gap: gap.words, paddingHorizontal: widthRatio(4), paddingVertical: spacing(3) },
});
