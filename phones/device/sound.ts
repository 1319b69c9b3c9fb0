import type { Around } from './natives';

/** Records and plays nothing, but lets screens with videos and voice messages open. */
export function sound({ expo }: Around) {
  class AudioRecorder extends expo.SharedObject {
    getStatus = () => ({ durationMillis: 0, isRecording: false });
  }
  class AudioPlayer extends expo.SharedObject {
    currentStatus = { playing: false, currentTime: 0, duration: 0, isLoaded: true };
  }
  class VideoPlayer extends expo.SharedObject {
    play() {}
  }
  return { ExpoVideo: { VideoPlayer }, ExpoAudio: { AudioRecorder, AudioPlayer } };
}
