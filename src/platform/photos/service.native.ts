import { type ImagePickerResult } from 'expo-image-picker';
import { type Picked } from '../files';
import { fitFrame } from './frame';
import { type Camera, type Frame, type Photo } from './types';

const picker = () => import('expo-image-picker');

const QUALITY = 0.8;

function read({ assets }: ImagePickerResult): Picked<Photo> {
  const [asset] = assets ?? [];
  if (!asset) return { kind: 'cancelled' };
  const { uri, width, height, fileName, fileSize, mimeType } = asset;
  return {
    kind: 'picked',
    file: {
      uri,
      width,
      height,
      name: fileName ?? 'photo.jpg',
      mimeType: mimeType ?? 'image/jpeg',
      size: fileSize,
    },
  };
}

export const choose = async () =>
  read(await (await picker()).launchImageLibraryAsync({ mediaTypes: 'images' }));

export async function take(camera: Camera) {
  const { CameraType, launchCameraAsync } = await picker();
  return read(await launchCameraAsync({ mediaTypes: 'images', cameraType: CameraType[camera] }));
}

export async function rewrite({ uri }: Photo, frame?: Frame): Promise<Photo> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // The library's types call its one editor a class.
  const editor = ImageManipulator as unknown as InstanceType<typeof ImageManipulator>;
  const context = editor.manipulate(uri);
  // Drawn first: the file's own measures are those of a picture that may still lie on its side.
  let picture = await context.renderAsync();
  if (frame) {
    const { x, y, width, height } = fitFrame(frame, picture);
    picture = await context.crop({ originX: x, originY: y, width, height }).renderAsync();
  }
  const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY });
  return {
    uri: saved.uri,
    width: saved.width,
    height: saved.height,
    name: 'photo.jpg',
    mimeType: 'image/jpeg',
  };
}
