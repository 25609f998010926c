import { PermissionsAndroid, Platform } from 'react-native';
import { askAndroid } from '../permissions/ask-android.native';

/** Since Android 12 a call finds no wireless headset without this permission. */
export async function askForHeadset() {
  if (Platform.OS !== 'android' || Number(Platform.Version) < 31) return;
  const right = PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT;
  if (!(await PermissionsAndroid.check(right))) await askAndroid([right]);
}
