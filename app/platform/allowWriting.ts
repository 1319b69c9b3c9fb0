import { PermissionsAndroid, Platform } from 'react-native';

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

/** Before Android 10 the camera's files and downloads lie where every app may look: that has to be allowed. */
export async function allowWriting(): Promise<boolean> {
  if (Platform.OS !== 'android' || Number(Platform.Version) >= 29) return true;
  return (await PermissionsAndroid.request(PERMISSIONS.WRITE_EXTERNAL_STORAGE)) === RESULTS.GRANTED;
}
