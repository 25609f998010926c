import { type ImageManipulatorContext } from 'expo-image-manipulator';
import { type ImagePickerResult } from 'expo-image-picker';
import { type Picked } from '../files';
import { isIos } from '../device';
import { asSystemSheet } from '../top-layer/system-sheet';
import { sizeOf } from '../files/phone-files.native';
import { jpegName, planCut } from './plan-cut';
import { type Cut, type Photo } from './types';

const picker = () => import('expo-image-picker');

/** Reports and prescriptions are photographed too, and their small print has to stay readable. */
const QUALITY = 1;

/**
 * Milliseconds. iPhones hand the picture over while the picker still slides away, and until it has gone they
 * open no window of the app.
 */
const PICKER_GONE = 700;

async function read({ assets }: ImagePickerResult): Promise<Picked<Photo>> {
  const [asset] = assets ?? [];
  if (!asset) return { kind: 'cancelled' };
  if (isIos) await new Promise((resolve) => setTimeout(resolve, PICKER_GONE));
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

export async function choose() {
  const { launchImageLibraryAsync } = await picker();
  return asSystemSheet(async () => read(await launchImageLibraryAsync({ mediaTypes: 'images' })));
}

export async function rewrite({ uri, name }: Photo, cut: Cut): Promise<Photo> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // For browsers the library's types call this editor a class.
  const editor = ImageManipulator as unknown as { manipulate(source: string): ImageManipulatorContext };
  const context = editor.manipulate(uri);
  // The size comes from the drawn picture, since the file's own may be that of a picture on its side.
  const whole = await context.renderAsync();
  const { part, size } = planCut(whole, cut);
  context.crop({ originX: part.x, originY: part.y, width: part.width, height: part.height });
  if (size.width < part.width) context.resize(size);
  const picture = await context.renderAsync();
  const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY });
  return {
    uri: saved.uri,
    width: saved.width,
    height: saved.height,
    name: jpegName(name),
    mimeType: 'image/jpeg',
    size: await sizeOf(saved.uri),
  };
}
