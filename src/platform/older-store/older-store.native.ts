import AsyncStorage from '@react-native-async-storage/async-storage';
import { fileSystem } from '../files/phone-files.native';
import { storesLast } from '../storage';
import { type OlderStore } from '.';

export const olderStore: OlderStore | undefined = {
  async getAllKeys() {
    // Whoever copies the values empties this store afterwards. The patient would lose their sign-in and chat key.
    if (!storesLast()) throw new Error('Copies would end with the app.');
    return AsyncStorage.getAllKeys();
  },
  get: (key) => AsyncStorage.getItem(key),
  async clear() {
    await AsyncStorage.clear();
    // On iPhones the values once lay here. The library copies them from there at each start, and never deletes them.
    const { Directory, Paths } = await fileSystem();
    const first = new Directory(Paths.document, 'RCTAsyncLocalStorage_V1');
    if (first.exists) first.delete();
  },
};
