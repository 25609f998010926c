import { type Picked } from '../files';
import { addressOf, chooseFile } from '../files/page-files.web';
import { fitFrame } from './frame';
import { type Camera, type Frame, type Photo } from './types';

const QUALITY = 0.8;

async function load(uri: string) {
  const image = new Image();
  image.src = uri;
  await image.decode();
  return image;
}

async function pick(camera?: 'user' | 'environment'): Promise<Picked<Photo>> {
  const file = await chooseFile('image/*', camera);
  if (!file) return { kind: 'cancelled' };
  const uri = addressOf(file);
  const { naturalWidth, naturalHeight } = await load(uri);
  const { name, size, type } = file;
  return {
    kind: 'picked',
    file: { uri, name, size, mimeType: type, width: naturalWidth, height: naturalHeight },
  };
}

export const choose = () => pick();

export const take = (camera: Camera) => pick(camera === 'front' ? 'user' : 'environment');

/** The page's own canvas does all of it, so the picture editor of the phones isn't loaded here. */
export async function rewrite(photo: Photo, frame?: Frame): Promise<Photo> {
  const image = await load(photo.uri);
  const whole = { x: 0, y: 0, width: image.naturalWidth, height: image.naturalHeight };
  const { x, y, width, height } = frame ? fitFrame(frame, whole) : whole;
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('The picture could not be drawn.');
  // A JPEG has no see-through parts; left alone they would turn black.
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, width, height);
  pen.drawImage(image, -x, -y);
  const data = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', QUALITY));
  if (!data) throw new Error('The picture could not be written.');
  return {
    uri: addressOf(data),
    width,
    height,
    name: 'photo.jpg',
    mimeType: 'image/jpeg',
    size: data.size,
  };
}
