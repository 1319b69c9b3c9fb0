import {
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerControllerQualityType,
  VideoExportPreset,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';

import type { UploadFile } from '@/utils/formParts';
import { quietly } from '@/utils/quietly';

import { allowCamera } from './allowCamera';
import { allowWriting } from './allowWriting';
import {
  acceptVideo,
  photoQuality,
  toPhoto,
  toPictureFiles,
  toVideo,
  videoLimits,
  type LaunchImageResponse,
  type PictureChoice,
} from './capturedMedia';
import { showAlert } from './dialogs';
import { takeLostFile, whilePickerIsOpen } from './lostPhoto';
import { aboveWindows, pickerIsGone } from './pickerIsGone';

export type { LaunchImageResponse, PictureChoice };

const isIos = Platform.OS === 'ios';
const { PERMISSIONS, RESULTS } = PermissionsAndroid;

/** How long the window that asks "camera or gallery" needs to close: until then iOS opens nothing. */
const closingMs = { camera: 1000, gallery: 600 };
const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** An iPhone records QuickTime files; only picked videos can be turned into MP4. */
const recording: ImagePickerOptions = {
  mediaTypes: ['videos'],
  videoQuality: UIImagePickerControllerQualityType.Medium,
  videoMaxDuration: videoLimits.seconds,
};

/** With any preset but "passthrough", iOS turns a picked video into an MP4. */
const pickedVideo: ImagePickerOptions = {
  mediaTypes: ['videos'],
  videoExportPreset: VideoExportPreset.HighestQuality,
};

const photoReason = {
  title: 'Camera Permission',
  message: 'App needs camera permission to take pictures.',
  buttonPositive: 'OK',
  buttonNegative: 'Cancel',
};

/** Only before Android 13 does an app need this permission to read the gallery. */
export async function requestStoragePermission(): Promise<boolean> {
  if (isIos || Number(Platform.Version) >= 33) return true;
  const storage = [PERMISSIONS.READ_EXTERNAL_STORAGE, PERMISSIONS.WRITE_EXTERNAL_STORAGE];
  const answers = await PermissionsAndroid.requestMultiple(storage);
  const isGranted = storage.every(permission => answers[permission] === RESULTS.GRANTED);
  if (!isGranted) showAlert('Gallery permission denied or not available');
  return isGranted;
}

/** Puts a recording among the user's own videos, too. If that isn't allowed, the app still has it. */
async function keepInLibrary(uri: string): Promise<void> {
  await requestPermissionsAsync(true, ['video']);
  await Asset.create(uri);
}

const describe = ({ uri, fileName, mimeType, fileSize, duration }: ImagePickerAsset) => ({
  uri,
  name: fileName ?? uri.slice(uri.lastIndexOf('/') + 1),
  type: mimeType,
  size: fileSize,
  seconds: duration ? duration / 1000 : undefined,
});

/** What was taken or picked. Settles once the picker is gone, so that another window can open next. */
async function pickWith(from: PictureChoice['from'], open: () => Promise<ImagePickerResult>) {
  if (isIos) await wait(closingMs[from]);
  const { assets } = await whilePickerIsOpen(from, open);
  if (!assets?.length) return [];
  await pickerIsGone();
  return assets;
}

/** Gives nothing when the user cancels, or doesn't allow the camera. */
async function fromCamera(options: ImagePickerOptions): Promise<ImagePickerAsset[]> {
  if (!(await allowCamera(photoReason)) || !(await allowWriting())) {
    showAlert('Camera permission denied or not available');
    return [];
  }
  return aboveWindows(pickWith('camera', () => launchCameraAsync(options)));
}

async function fromLibrary(options: ImagePickerOptions): Promise<ImagePickerAsset[]> {
  if (!(await requestStoragePermission())) return [];
  return aboveWindows(pickWith('gallery', () => launchImageLibraryAsync(options)));
}

async function toRecording(video: ReturnType<typeof describe>) {
  await quietly(keepInLibrary(video.uri), 'A video could not be put into the library.');
  // On Android the camera's file has no known limit of size.
  return acceptVideo(toVideo(video), Infinity);
}

/** A failure of the picker counts as "cancelled". */
async function capture(pick: () => Promise<LaunchImageResponse | undefined>) {
  const media = await quietly(pick(), 'No photo or video could be had.');
  return media && isIos ? { ...media, uri: media.uri.replace('file://', '') } : media;
}

/** Takes a photo or a video. Nothing comes back when the user cancels or the camera can't be had. */
export const openCamera = (front = false, video = false): Promise<LaunchImageResponse | undefined> =>
  capture(async () => {
    const cameraType = front ? CameraType.front : CameraType.back;
    const [asset] = await fromCamera({ cameraType, ...(video && recording) });
    if (!asset) return undefined;
    if (!video) return toPhoto(describe(asset), photoQuality.camera);
    return toRecording(describe(asset));
  });

/** Picks a photo, logo or video from the device's library. Nothing comes back without a pick. */
export const openGallery = (video = false, isLogo = false): Promise<LaunchImageResponse | undefined> =>
  capture(async () => {
    const [asset] = await fromLibrary(video ? pickedVideo : {});
    if (!asset) return undefined;
    if (video) return acceptVideo(toVideo(describe(asset)));
    return toPhoto(describe(asset), photoQuality.gallery, isLogo);
  });

/** Gives the photo whose camera made the phone close the app, once: for a form that was taking one, and was restored. */
export const takeLostPhoto = (): Promise<LaunchImageResponse | undefined> =>
  capture(async () => {
    const uri = await takeLostFile();
    return uri ? toPhoto({ uri, name: uri }, photoQuality.camera) : undefined;
  });

/** `takeLostPhoto` for a video. */
export const takeLostVideo = (): Promise<LaunchImageResponse | undefined> =>
  capture(async () => {
    const uri = await takeLostFile('video');
    return uri ? toRecording(describe({ uri, width: 0, height: 0 })) : undefined;
  });

/** A photo's file in full size, for one whose small print is to be read. */
export async function getFullSizePhoto(source: 'camera' | 'gallery'): Promise<string | undefined> {
  const picking = source === 'camera' ? fromCamera({}) : fromLibrary({});
  const [asset] = (await quietly(picking, 'No photo could be had.')) ?? [];
  return asset?.uri;
}

/** A second press within this time opens no second picker: an iPhone would show it over the first, and lose it. */
const openingMs = 2000;
let openedAt = 0;

/**
 * Lets the user take or pick pictures, and gives them in order, as files to send: none when the user cancels, or doesn't
 * allow it (they were told then). Fails when the picker does, which the screen has to tell.
 * A sheet that asked for the source must close in the same step, since an iPhone takes away what stands over a closing
 * sheet. This function waits until that sheet is gone, and later until the picker is, so that another window can open
 * next.
 */
export async function pickPictures(choice: PictureChoice): Promise<UploadFile[]> {
  if (Date.now() - openedAt < openingMs) return [];
  openedAt = Date.now();
  try {
    const { from, most = 1 } = choice;
    const several = { allowsMultipleSelection: true, selectionLimit: most, orderedSelection: true };
    const assets = await (from === 'camera' ? fromCamera({}) : fromLibrary(most > 1 ? several : {}));
    return await toPictureFiles(
      assets.map(({ uri, fileName, mimeType }) => ({ uri, name: fileName, type: mimeType })),
      choice,
    );
  } finally {
    openedAt = 0;
  }
}

/** `takeLostPhoto` for the pictures of `pickPictures`. */
export async function takeLostPicture(choice: Omit<PictureChoice, 'from'>): Promise<UploadFile[]> {
  const uri = await takeLostFile();
  return uri ? toPictureFiles([{ uri }], choice) : [];
}
