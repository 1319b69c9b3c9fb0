import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { useSave } from '@/hooks/useSave';
import { useSendOnce } from '@/hooks/useSendOnce';
import type { ScreenProps, socialScreens } from '@/navigation';
import { pickPictures, type PictureChoice } from '@/platform/camera';
import { showAlert } from '@/platform/dialogs';
import { socialRefusal, socialService } from '@/services/socialService';
import { heightRatio, widthRatio } from '@/theme';
import type { UploadFile } from '@/utils/formParts';

import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialIcon } from '../look/SocialIcon';
import { SocialSheet } from '../look/SocialSheet';
import { SocialText } from '../look/SocialText';
import { cleanUsername, mostLetters, tooShort, useFreeUsername } from '../people/useFreeUsername';
import { UsernameField } from '../people/UsernameField';
import { SignupPage } from '../SocialSignupScreen/SignupPage';

const usernameRules = {
  clean: (typed: string) => cleanUsername(typed.toLowerCase()),
  faultOf: (username: string) =>
    username.length > mostLetters
      ? `Username must be less than ${mostLetters} characters`
      : tooShort(username),
};

/** The second step of the sign-up: user name and picture. It makes the account, and the dashboard opens by itself. */
export function SocialSignupScreen2({ route }: ScreenProps<typeof socialScreens.signup2>) {
  const { isDark } = usePalette();
  const { email, password } = route.params.form;
  const username = useFreeUsername(usernameRules);
  const [picture, setPicture] = useState<UploadFile>();
  const { isSaving, save } = useSave();
  const { sendOnce } = useSendOnce();

  const create = () =>
    save({
      send: () =>
        sendOnce({
          look: email,
          send: () =>
            socialService.signup({ ...route.params.form, username: username.text, profile_pic: picture }),
          // If this login works, the account was made.
          find: async () => Boolean(await socialService.login({ username: email, password })),
        }),
      onSaved: () => undefined,
      onRefused: (refusal, { isHere }) => isHere && showAlert('Error', socialRefusal(refusal)),
    });

  return (
    <SignupPage title="Profile Setup" line="Choose a unique username for you and Profile picture to continue">
      <ProfilePicture picture={picture} setPicture={setPicture} />
      <View style={styles.field}>
        <SocialText>Username</SocialText>
        <UsernameField {...username} placeholder="Username" free={{ text: '✓ Available' }} />
      </View>
      <SocialButton
        look={isDark ? 'filled' : 'green'}
        isDisabled={!username.isFree || !picture}
        isLoading={isSaving}
        onPress={() => void create()}
        style={styles.create}
      >
        Create Account
      </SocialButton>
    </SignupPage>
  );
}

type PictureProps = { picture?: UploadFile; setPicture: (picture: UploadFile) => void };

/** The profile picture. A press asks for another one. */
function ProfilePicture({ picture, setPicture }: PictureProps) {
  const { box, card, outline } = usePalette();
  const [isChoosing, setIsChoosing] = useState(false);
  const close = () => setIsChoosing(false);

  async function pick(from: PictureChoice['from']) {
    close();
    const choice = { from, fitWithin: { width: 400, height: 400 }, keepsGifs: true, name: 'profile.jpg' };
    try {
      const [picked] = await pickPictures(choice);
      if (picked) setPicture(picked);
    } catch {
      showAlert('Error', 'Failed to pick image');
    }
  }

  return (
    <>
      <Touchable
        accessibilityLabel="Select Profile Picture"
        onPress={() => setIsChoosing(true)}
        style={[styles.circle, { backgroundColor: box, borderColor: outline }]}
      >
        {picture && <Image source={{ uri: picture.uri }} style={styles.picture} />}
        <View style={[styles.upload, { backgroundColor: card }]}>
          <SocialIcon name="cloud-upload-outline" size={9} color="good" />
        </View>
      </Touchable>
      <SocialSheet title="Select Profile Picture" isVisible={isChoosing} close={close}>
        <SocialButton look="outlined" icon="camera-outline" onPress={() => void pick('camera')}>
          Take Photo
        </SocialButton>
        <SocialButton look="outlined" icon="image-outline" onPress={() => void pick('gallery')}>
          Choose from Gallery
        </SocialButton>
        <SocialButton look="danger" onPress={close}>
          Cancel
        </SocialButton>
      </SocialSheet>
    </>
  );
}

const side = widthRatio(50);
const uploadSide = widthRatio(16);

const styles = StyleSheet.create({
  circle: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: side,
    height: side,
    borderWidth: 1,
    borderRadius: side / 2,
    overflow: 'hidden',
  },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  upload: {
    alignItems: 'center',
    justifyContent: 'center',
    width: uploadSide,
    height: uploadSide,
    borderRadius: uploadSide / 2,
  },
  field: { gap: 6 },
  create: { marginTop: heightRatio(1) },
});
