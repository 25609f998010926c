import { type View } from 'react-native';
import { type LocalFile } from '../files';
import { addressOf } from '../files/page-files.web';

export async function take(view: View, name: string): Promise<LocalFile> {
  const { default: draw } = await import('html2canvas-pro');
  const canvas = await draw(view as unknown as HTMLElement, {
    backgroundColor: '#ffffff',
    useCORS: true,
    logging: false,
  });
  const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1));
  if (!picture) throw new Error('The view could not be drawn.');
  return { uri: addressOf(picture), name, mimeType: 'image/jpeg', size: picture.size };
}
