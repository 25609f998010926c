import { type ImageLoadOptions, type ImageManipulatorContext } from 'expo-image-manipulator';
import { type ImagePickerResult } from 'expo-image-picker';
import { type Picked } from '../files';
import { isIos } from '../device';
import { asSystemSheet } from '../top-layer/system-sheet';
import { sizeOf } from '../files/phone-files.native';
import { jpegName, planCut } from './plan-cut';
import { type Cut, type Frame, type Photo } from './types';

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

/** Pixels. As a whole, the photos of newer cameras take more memory than some phones have. */
const MOST = 4096;

const atMost = (length = MOST) => Math.min(Math.ceil(length), MOST);

/** The frame in a picture that was made smaller while it was read. */
const scaled = ({ x, y, width, height }: Frame, by: number): Frame => ({
  x: x * by,
  y: y * by,
  width: width * by,
  height: height * by,
});

export async function rewrite({ uri, name, width }: Photo, { frame, largest }: Cut): Promise<Photo> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // For browsers the library's types call this editor a class.
  const editor = ImageManipulator as unknown as {
    manipulate(source: string, options?: ImageLoadOptions): ImageManipulatorContext;
  };
  const needed = frame ? undefined : largest;
  const context = editor.manipulate(uri, {
    maxWidth: atMost(needed?.width),
    maxHeight: atMost(needed?.height),
  });
  // Each holds a whole picture until it is released.
  const held: { release(): void }[] = [context];
  const draw = async () => {
    const drawn = await context.renderAsync();
    held.push(drawn);
    return drawn;
  };
  try {
    // The size comes from the drawn picture, since the file's own may be that of a picture on its side.
    const whole = await draw();
    const { part, size } = planCut(whole, {
      frame: frame && scaled(frame, whole.width / width),
      largest,
    });
    context.crop({ originX: part.x, originY: part.y, width: part.width, height: part.height });
    if (size.width < part.width) context.resize(size);
    const saved = await (await draw()).saveAsync({ format: SaveFormat.JPEG, compress: QUALITY });
    return {
      uri: saved.uri,
      width: saved.width,
      height: saved.height,
      name: jpegName(name),
      mimeType: 'image/jpeg',
      size: await sizeOf(saved.uri),
    };
  } finally {
    for (const picture of held) picture.release();
  }
}
