import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { pickPictures } from '@/platform/camera';
import { showAlert } from '@/platform/dialogs';
import { PictureCropper } from '@/platform/PictureCropper';
import { heightRatio, widthRatio } from '@/theme';
import { withEnding } from '@/utils/fileNames';
import type { UploadFile } from '@/utils/formParts';

import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';

type Props = { picture?: UploadFile; setPicture: (picture: UploadFile) => void };

/** The picture of a page, cropped to a square. */
export function PictureField({ picture, setPicture }: Props) {
  const { box, outline } = usePalette();
  const [whole, setWhole] = useState<UploadFile>();
  const asPng = whole?.type === 'image/png';

  const pick = () =>
    pickPictures({ from: 'gallery', name: 'profile.jpg' }).then(
      ([picked]) => picked && setWhole(picked),
      () => showAlert('Error', 'Failed to pick image'),
    );

  function keep(uri: string) {
    const [ending, type] = asPng ? ['png', 'image/png'] : ['jpg', 'image/jpeg'];
    if (whole) setPicture({ uri, name: withEnding(whole.name, ending), type });
    setWhole(undefined);
  }

  return (
    <>
      <Touchable
        accessibilityLabel={picture ? 'Change photo' : undefined}
        onPress={() => void pick()}
        style={[styles.circle, { backgroundColor: box, borderColor: outline }]}
      >
        {picture ? (
          <Image source={picture} style={styles.picture} />
        ) : (
          <>
            <SocialIcon name="camera-outline" size={9} color="faded" />
            <SocialText color="faded" fontSize="body">
              Tap to add photo
            </SocialText>
          </>
        )}
      </Touchable>
      <PictureCropper
        uri={whole?.uri}
        frame={square}
        asPng={asPng}
        onCropped={keep}
        onCancel={() => setWhole(undefined)}
      />
    </>
  );
}

const side = Math.min(widthRatio(90), heightRatio(60));
const square = { width: side, height: side };

const styles = StyleSheet.create({
  circle: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 150,
    height: 150,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 75,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
});
