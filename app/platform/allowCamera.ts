import { requestCameraPermissionsAsync } from 'expo-image-picker';
import { PermissionsAndroid, Platform, type Rationale } from 'react-native';

/** Asks for the camera unless it is allowed already. When Android asks a second time, it shows the reason. */
export async function allowCamera(reason: Rationale): Promise<boolean> {
  if (Platform.OS === 'ios') return (await requestCameraPermissionsAsync()).granted;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, reason);
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}
