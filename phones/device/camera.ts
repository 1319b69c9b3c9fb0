import { randomUUID } from 'node:crypto';

import { fileAccess } from './files';
import type { Around } from './natives';

export function camera(around: Around) {
  const { device, expo, windows } = around;
  const { cache, read, write } = fileAccess(around);

  /** Each photo has its own content, so that journeys can tell them apart. */
  function takePhoto() {
    const uri = `${cache}ImagePicker/${randomUUID()}.jpeg`;
    device.photos.push(Buffer.from(`photo ${device.photos.length + 1}`));
    write(uri, device.photos.at(-1)!);
    return uri;
  }

  function takeVideo() {
    const uri = `${cache}ImagePicker/${randomUUID()}.mp4`;
    write(uri, 'a video');
    return uri;
  }

  type Wanted = { mediaTypes?: string[] };
  const pick = ({ mediaTypes = [] }: Wanted = {}) => {
    const about = [...mediaTypes].includes('videos')
      ? { uri: takeVideo(), type: 'video', mimeType: 'video/mp4', duration: 5000 }
      : { uri: takePhoto(), type: 'image', mimeType: 'image/jpeg' };
    return { canceled: false, assets: [{ ...about, width: 3000, height: 4000, fileName: null }] };
  };

  /** Edited pictures keep the content of the original, only their size changes. */
  class Picture extends expo.SharedRef {
    width = 3000;
    height = 4000;
    constructor(readonly content: Buffer) {
      super();
    }
    async saveAsync({ base64, format }: { base64?: boolean; format?: string }) {
      const uri = `${cache}ImageManipulator/${randomUUID()}.${format === 'png' ? 'png' : 'jpg'}`;
      write(uri, this.content);
      const { width, height } = this;
      return { uri, width, height, ...(base64 && { base64: this.content.toString('base64') }) };
    }
  }

  class Context extends expo.SharedObject {
    private size = {};
    constructor(private source: string | Picture) {
      super();
    }
    crop = () => this;
    rotate = () => this;
    resize(size: object) {
      this.size = size;
      return this;
    }
    async renderAsync() {
      const { source } = this;
      return Object.assign(new Picture(source instanceof Picture ? source.content : read(source)), this.size);
    }
  }

  return {
    ExponentImagePicker: {
      async launchCameraAsync(wanted?: Wanted) {
        if (device.camera.isHeld) {
          device.camera.take = () => pick(wanted);
          return new Promise(() => undefined);
        }
        await windows.showSystemScreen('The camera');
        return pick(wanted);
      },
      async launchImageLibraryAsync(wanted?: Wanted) {
        await windows.showSystemScreen('The gallery');
        return pick(wanted);
      },
      getPendingResultAsync: async () => null,
    },
    ExpoImageManipulator: {
      manipulate: (source: string | Picture) => new Context(source),
      Context,
      Image: Picture,
    },
  };
}
