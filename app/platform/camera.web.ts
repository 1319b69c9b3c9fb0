import type { UploadFile } from '@/utils/formParts';

import {
  acceptVideo,
  photoQuality,
  toPhoto,
  toPictureFiles,
  toVideo,
  type LaunchImageResponse,
  type PictureChoice,
} from './capturedMedia';
import { chooseFiles } from './chooseFiles.web';

export type { LaunchImageResponse, PictureChoice };

export const requestStoragePermission = async (): Promise<boolean> => true;

/** The length of a video; unknown if the file doesn't say, or this browser can't play it. */
const secondsOf = (uri: string) =>
  new Promise<number | undefined>(resolve => {
    const video = document.createElement('video');
    video.onloadedmetadata = () => resolve(Number.isFinite(video.duration) ? video.duration : undefined);
    video.onerror = () => resolve(undefined);
    video.preload = 'metadata';
    video.src = uri;
  });

type Choice = { video: boolean; quality: number; capture?: 'user' | 'environment'; isLogo?: boolean };

async function pick({ video, quality, capture, isLogo }: Choice) {
  const [file] = await chooseFiles({ accept: video ? 'video/*' : 'image/*', capture });
  if (!file) return undefined;
  const { name, type, size } = file;
  const uri = URL.createObjectURL(file);
  try {
    if (!video) return await toPhoto({ uri, name, type }, quality, isLogo);
    return acceptVideo(toVideo({ uri, name, type, size, seconds: await secondsOf(uri) }));
  } catch {
    return undefined;
  }
}

/** With `capture`, a phone's browser opens the camera; a computer's asks for a file. */
export const openCamera = (front = false, video = false): Promise<LaunchImageResponse | undefined> =>
  pick({ video, quality: photoQuality.camera, capture: front ? 'user' : 'environment' });

export const openGallery = (video = false, isLogo = false): Promise<LaunchImageResponse | undefined> =>
  pick({ video, quality: photoQuality.gallery, isLogo });

/** A browser never closes the app behind the camera. */
export const takeLostPhoto = async (): Promise<LaunchImageResponse | undefined> => undefined;
export const takeLostVideo = takeLostPhoto;
export const takeLostPicture = async (): Promise<UploadFile[]> => [];

const choosePictures = (from: 'camera' | 'gallery', multiple = false) =>
  chooseFiles({ accept: 'image/*', multiple, capture: from === 'camera' ? 'environment' : undefined });

export async function getFullSizePhoto(source: 'camera' | 'gallery'): Promise<string | undefined> {
  const [file] = await choosePictures(source);
  return file && URL.createObjectURL(file);
}

export async function pickPictures(choice: PictureChoice): Promise<UploadFile[]> {
  const { from, most = 1 } = choice;
  const files = await choosePictures(from, from === 'gallery' && most > 1);
  return toPictureFiles(
    files.map(file => ({ uri: URL.createObjectURL(file), name: file.name, type: file.type })),
    choice,
  );
}
