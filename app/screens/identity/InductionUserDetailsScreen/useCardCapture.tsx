import { useEffect, useState } from 'react';

import { getFullSizePhoto, takeLostPicture } from '@/platform/camera';
import { showAlert } from '@/platform/dialogs';
import { PictureCropper } from '@/platform/PictureCropper';
import { recognizeText, type TextBlock } from '@/platform/textRecognition';
import { heightRatio, widthRatio } from '@/theme';
import { quietly } from '@/utils/quietly';

import { determineDocumentType, type CardPlace } from '../cardReading/determineDocumentType';

const cropFrame = { width: widthRatio(100), height: heightRatio(33) };

/** The text on a photo. Empty if it can't be read: the photo then stays where the driver put it. */
async function readText(photo: string): Promise<TextBlock[]> {
  const text = await quietly(recognizeText(photo), 'The text on a card could not be read.');
  return text?.blocks ?? [];
}

/**
 * Takes photos of cards. Draw `cropper` in the screen. `onPhoto` gets each photo, the place that it belongs to, and its
 * text. With `isDetecting`, the text decides the place. `lostPlace` is the place of a photo that
 * was being taken when the phone closed the app.
 */
export function useCardCapture(
  isDetecting: boolean,
  onPhoto: (place: CardPlace, photo: string, blocks: TextBlock[]) => void,
  lostPlace?: CardPlace,
) {
  const [taken, setTaken] = useState<{ photo: string; place: CardPlace }>();
  const [placeTaken, setPlaceTaken] = useState<CardPlace>();
  const [beingRead, setBeingRead] = useState(0);

  async function take(source: 'camera' | 'gallery', place: CardPlace) {
    setPlaceTaken(place);
    const photo = await getFullSizePhoto(source);
    setPlaceTaken(undefined);
    if (photo) setTaken({ photo, place });
  }

  useEffect(() => {
    if (!lostPlace) return;
    const finding = quietly(takeLostPicture({ name: 'card.jpg' }), 'The photo of a card could not be found.');
    void finding.then(found => found?.[0] && setTaken({ photo: found[0].uri, place: lostPlace }));
  }, [lostPlace]);

  async function put(photo: string, place: CardPlace) {
    setTaken(undefined);
    setBeingRead(count => count + 1);
    const blocks = isDetecting ? await readText(photo) : [];
    setBeingRead(count => count - 1);
    onPhoto(determineDocumentType(blocks, place), photo, blocks);
  }

  return {
    isReading: beingRead > 0,
    /** Whose photo is being taken. */
    placeTaken,
    askForPhoto: (place: CardPlace) =>
      showAlert('Choose Image Source', 'Upload from Gallery or Take a Photo', [
        { text: 'Camera', onPress: () => void take('camera', place) },
        { text: 'Gallery', onPress: () => void take('gallery', place) },
        { text: 'Cancel', style: 'cancel' },
      ]),
    cropper: (
      <PictureCropper
        uri={taken?.photo}
        frame={cropFrame}
        onCropped={photo => taken && void put(photo, taken.place)}
        onCancel={() => setTaken(undefined)}
      />
    ),
  };
}
