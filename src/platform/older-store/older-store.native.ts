import AsyncStorage from '@react-native-async-storage/async-storage';
import { type OlderStore } from '.';

export const olderStore: OlderStore | undefined = {
  getAllKeys: () => AsyncStorage.getAllKeys(),
  get: (key) => AsyncStorage.getItem(key),
  clear: () => AsyncStorage.clear(),
};
