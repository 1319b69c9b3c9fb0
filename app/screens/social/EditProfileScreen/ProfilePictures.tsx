import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { pickPictures, type PictureChoice } from '@/platform/camera';
import { showAlert } from '@/platform/dialogs';
import type { SocialUser } from '@/records/social';
import { colors, widthRatio } from '@/theme';
import type { UploadFile } from '@/utils/formParts';

import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { Avatar } from '../people/Avatar';
import { Cover } from '../people/Cover';
import { facelessPictureOf } from '../people/pictureOf';

const questions = {
  cover_pic: {
    title: 'Choose Cover Photo',
    text: 'Select a cover photo from your gallery or take a new one',
    name: 'cover_pic.jpg',
  },
  profile_pic: {
    title: 'Choose Photo',
    text: 'Select a photo from your gallery or take a new one',
    name: 'profile_pic.jpg',
  },
};

type Kind = keyof typeof questions;

type Props = {
  record: SocialUser;
  chosen: Partial<Record<Kind, UploadFile>>;
  onChosen: (kind: Kind, file: UploadFile) => void;
  /** A picture is being taken or rewritten: the button that sends it must wait. */
  setIsBusy: (isBusy: boolean) => void;
};

/** The cover with the profile picture over its lower edge. A press on either asks for another one. */
export function ProfilePictures({ record, chosen, onChosen, setIsBusy }: Props) {
  const { page } = usePalette();

  async function pick(kind: Kind, from: PictureChoice['from']) {
    setIsBusy(true);
    try {
      const fitWithin = { width: 2000, height: 2000 };
      const [file] = await pickPictures({ from, fitWithin, name: questions[kind].name });
      if (file) onChosen(kind, file);
    } catch {
      showAlert('Error', 'Failed to pick image');
    }
    setIsBusy(false);
  }
  const ask = (kind: Kind) =>
    showAlert(questions[kind].title, questions[kind].text, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Camera', onPress: () => void pick(kind, 'camera') },
      { text: 'Gallery', onPress: () => void pick(kind, 'gallery') },
    ]);

  return (
    <View>
      <Touchable accessibilityLabel={questions.cover_pic.title} onPress={() => ask('cover_pic')}>
        <Cover uri={chosen.cover_pic?.uri ?? record.cover_pic} height={100} />
        <Badge isInCorner />
      </Touchable>
      <Touchable
        accessibilityLabel={questions.profile_pic.title}
        onPress={() => ask('profile_pic')}
        style={[styles.profile, { borderColor: page }]}
      >
        <Avatar
          picture={facelessPictureOf({ profile_pic: chosen.profile_pic?.uri ?? record.profile_pic })}
          size={100}
        />
        <Badge />
      </Touchable>
    </View>
  );
}

const Badge = ({ isInCorner = false }) => (
  <View style={[styles.badge, isInCorner && styles.inCorner]}>
    <SocialIcon name="camera" size={4} color="onColor" />
  </View>
);

const profileBorder = 3;

const styles = StyleSheet.create({
  profile: {
    alignSelf: 'center',
    // Over the lower edge alone, so that the middle of the cover stays free.
    marginTop: profileBorder - 50,
    borderWidth: profileBorder,
    borderRadius: 50 + profileBorder,
  },
  badge: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.primary,
  },
  inCorner: { right: widthRatio(5), bottom: 8 },
});
