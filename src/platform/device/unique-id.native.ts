import { getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { Platform } from 'react-native';

export async function readUniqueId(): Promise<string> {
  const id = Platform.OS === 'ios' ? await getIosIdForVendorAsync() : getAndroidId();
  return id || 'unknown';
}
