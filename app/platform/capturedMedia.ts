import { fileNameOf } from '@/utils/fileNames';

import { showAlert } from './dialogs';
import { editPicture } from './imageEditing';

type CapturedFile = {
  uri: string;
  /** The content of a photo, without a data address in front. */
  base64?: string;
  /** MIME type. */
  type: string;
  /** Bytes. */
  fileSize?: number;
  fileName: string;
  /** Seconds, of a video. */
  duration?: number;
};

/** A photo or video that was taken or picked. */
export type LaunchImageResponse = Omit<CapturedFile, 'duration'> & { assets: CapturedFile[] };

export const photoQuality = { camera: 0.6, gallery: 0.3 };
export const videoLimits = { seconds: 60, bytes: 60 * 1024 * 1024 };

/** Small enough for a driver's signal. */
const photoBox = { width: 600, height: 1000 };

const toResponse = (file: CapturedFile): LaunchImageResponse => {
  const { duration: _, ...first } = file;
  return { ...first, assets: [file] };
};

type Picked = { uri: string; name: string; type?: string };

/** Scales a photo and writes it as JPEG. A PNG stays one: logos are see-through. */
export async function toPhoto({ uri, name, type }: Picked, quality: number): Promise<LaunchImageResponse> {
  const asPng = type === 'image/png';
  const photo = await editPicture(uri, { fitWithin: photoBox, quality, withBase64: true, asPng });
  return toResponse({
    uri: photo.uri,
    base64: photo.base64,
    type: asPng ? 'image/png' : 'image/jpeg',
    fileName: `${fileNameOf(name).replace(/\.\w+$/, '')}.${asPng ? 'png' : 'jpg'}`,
    fileSize: Math.floor(((photo.base64?.replace(/=+$/, '').length ?? 0) * 3) / 4),
  });
}

type PickedVideo = Picked & { size?: number; seconds?: number };

export const toVideo = ({ uri, name, type, size, seconds }: PickedVideo): LaunchImageResponse =>
  toResponse({
    uri,
    type: type || 'video/mp4',
    fileName: name,
    fileSize: size,
    duration: seconds === undefined ? undefined : Math.round(seconds),
  });

/** Refuses a picked video that is too long or too large. What isn't known about it is not held against it. */
export function acceptVideo(video: LaunchImageResponse): LaunchImageResponse | undefined {
  const [{ duration = 0, fileSize = 0 }] = video.assets;
  if (duration <= videoLimits.seconds && fileSize <= videoLimits.bytes) return video;
  showAlert(
    'Alert',
    'Please select a video less than or equal to 1 minute and less than or equal to 60MB in size.',
  );
  return undefined;
}
