import type { Around } from './natives';

/** Records and plays nothing, but lets screens with voice messages open. */
export function sound({ expo }: Around) {
  class AudioRecorder extends expo.SharedObject {
    getStatus = () => ({ durationMillis: 0, isRecording: false });
  }
  class AudioPlayer extends expo.SharedObject {
    currentStatus = { playing: false, currentTime: 0, duration: 0, isLoaded: true };
  }
  return { ExpoAudio: { AudioRecorder, AudioPlayer } };
}
