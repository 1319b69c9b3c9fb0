import {
  CameraType,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerControllerQualityType,
  VideoExportPreset,
  type ImagePickerAsset,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { File } from 'expo-file-system';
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
import { withFileScheme } from './fileUri';
import { takeLostFile, whilePickerIsOpen } from './lostPhoto';
import { pickerIsGone } from './pickerIsGone';

export type { LaunchImageResponse, PictureChoice };

const isIos = Platform.OS === 'ios';
const { PERMISSIONS, RESULTS } = PermissionsAndroid;

/** iOS opens nothing while the chooser is still closing. */
const closingMs = { camera: 1000, gallery: 600 };
const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/** An iPhone records QuickTime files, and its picker turns only picked videos into MP4. */
const recording: ImagePickerOptions = {
  mediaTypes: ['videos'],
  videoQuality: UIImagePickerControllerQualityType.Medium,
  videoMaxDuration: videoLimits.seconds,
};

/** Any preset but the one that leaves a video as it is makes iOS write an MP4. */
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

/** Only Android before 13 guards the files that apps share. */
export async function requestStoragePermission(): Promise<boolean> {
  if (isIos || Number(Platform.Version) >= 33) return true;
  const storage = [PERMISSIONS.READ_EXTERNAL_STORAGE, PERMISSIONS.WRITE_EXTERNAL_STORAGE];
  const answers = await PermissionsAndroid.requestMultiple(storage);
  const isGranted = storage.every(permission => answers[permission] === RESULTS.GRANTED);
  if (!isGranted) showAlert('Gallery permission denied or not available');
  return isGranted;
}

/** A recording also goes to the user's own videos. Where that isn't allowed, the app has it all the same. */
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

/** None when the user cancels or doesn't allow it. */
async function fromCamera(options: ImagePickerOptions): Promise<ImagePickerAsset[]> {
  if (!(await allowCamera(photoReason)) || !(await allowWriting())) {
    showAlert('Camera permission denied or not available');
    return [];
  }
  if (isIos) await wait(closingMs.camera);
  return (await whilePickerIsOpen('camera', () => launchCameraAsync(options))).assets ?? [];
}

async function fromLibrary(options: ImagePickerOptions): Promise<ImagePickerAsset[]> {
  if (!(await requestStoragePermission())) return [];
  if (isIos) await wait(closingMs.gallery);
  return (await whilePickerIsOpen('gallery', () => launchImageLibraryAsync(options))).assets ?? [];
}

/** Nothing that goes wrong in a picker reaches a screen: it ends like a cancelled one. */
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
    await quietly(keepInLibrary(asset.uri), 'A video could not be put into the library.');
    // Android's camera isn't told how long it may be.
    return acceptVideo(toVideo(describe(asset)), Infinity);
  });

/** Picks a photo, logo or video from the device's library. Nothing comes back without a pick. */
export const openGallery = (video = false, isLogo = false): Promise<LaunchImageResponse | undefined> =>
  capture(async () => {
    const [asset] = await fromLibrary(video ? pickedVideo : {});
    if (!asset) return undefined;
    if (video) return acceptVideo(toVideo(describe(asset)));
    return toPhoto(describe(asset), photoQuality.gallery, isLogo);
  });

/**
 * The photo behind whose camera the phone had closed the app, for a form that was taking one then and is there again. It
 * comes once.
 */
export const takeLostPhoto = (): Promise<LaunchImageResponse | undefined> =>
  capture(async () => {
    const uri = await takeLostFile();
    return uri ? toPhoto({ uri, name: uri }, photoQuality.camera) : undefined;
  });

/** A photo's file in full size, for one whose small print is to be read. */
export async function getFullSizePhoto(source: 'camera' | 'gallery'): Promise<string | undefined> {
  const picking = source === 'camera' ? fromCamera({}) : fromLibrary({});
  const [asset] = (await quietly(picking, 'No photo could be had.')) ?? [];
  if (asset) await pickerIsGone();
  return asset?.uri;
}

/** Two quick presses open one picker: an iPhone would lay a second over the first, and forget that. */
const openingMs = 2000;
let openedAt = 0;

/**
 * Pictures that the user takes or picks, in their order, as files to send. There are none when the user cancels, or
 * doesn't allow it and was told so. It fails when the picker does: that is for the screen to tell.
 *
 * A sheet that asked for the source closes in the same step, not later: an iPhone takes away with it what stands over it.
 * This waits until the sheet is gone, and afterwards until the picker is, so that another window can open next.
 */
export async function pickPictures(choice: PictureChoice): Promise<UploadFile[]> {
  if (Date.now() - openedAt < openingMs) return [];
  openedAt = Date.now();
  try {
    const { from, most = 1 } = choice;
    const several = { allowsMultipleSelection: true, selectionLimit: most, orderedSelection: true };
    const assets = await (from === 'camera' ? fromCamera({}) : fromLibrary(most > 1 ? several : {}));
    if (assets.length > 0) await pickerIsGone();
    return await toPictureFiles(
      assets.map(({ uri, fileName, mimeType }) => ({ uri, name: fileName, type: mimeType })),
      choice,
    );
  } finally {
    openedAt = 0;
  }
}

/** The same as `takeLostPhoto` for those that `pickPictures` gives. */
export async function takeLostPicture(choice: Omit<PictureChoice, 'from'>): Promise<UploadFile[]> {
  const uri = await takeLostFile();
  return uri ? toPictureFiles([{ uri }], choice) : [];
}

/** Picked pictures lie where the system clears up, and an update of the app moves that place. */
export const isPictureThere = async (uri: string): Promise<boolean> => new File(withFileScheme(uri)).exists;
