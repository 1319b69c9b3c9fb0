import { requestCameraPermissionsAsync } from 'expo-image-picker';
import { PermissionsAndroid, Platform, type Rationale } from 'react-native';

/** Asks for the camera unless it was granted before. Android tells what for when it asks again. */
export async function allowCamera(reason: Rationale): Promise<boolean> {
  if (Platform.OS === 'ios') return (await requestCameraPermissionsAsync()).granted;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, reason);
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}
