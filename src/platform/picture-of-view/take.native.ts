import { type View } from 'react-native';
import { type LocalFile } from '../files';
import { adopt } from '../files/phone-files.native';

export async function take(view: View, name: string): Promise<LocalFile> {
  const { captureRef } = await import('react-native-view-shot');
  const uri = await captureRef(view, { format: 'jpg', quality: 1, result: 'tmpfile' });
  // A card may say something about the patient's health, so it must not stay where the library has left it.
  return adopt(uri, 'picture-of-view', { name, mimeType: 'image/jpeg' });
}
