import { type Picked } from '../files';
import { addressOf, chooseFile } from '../files/page-files.web';
import { jpegName, planCut } from './plan-cut';
import { type Cut, type Photo } from './types';

/** Reports and prescriptions are photographed too, and their small print has to stay readable. */
const QUALITY = 1;

async function load(uri: string) {
  const image = new Image();
  image.src = uri;
  await image.decode();
  return image;
}

export async function choose(): Promise<Picked<Photo>> {
  const file = await chooseFile('image/*');
  if (!file) return { kind: 'cancelled' };
  const uri = addressOf(file);
  const { naturalWidth, naturalHeight } = await load(uri);
  const { name, size, type } = file;
  return {
    kind: 'picked',
    file: { uri, name, size, mimeType: type, width: naturalWidth, height: naturalHeight },
  };
}

/** The page's own canvas does all of it, so the picture editor of the phones isn't loaded here. */
export async function rewrite({ uri, name }: Photo, cut: Cut): Promise<Photo> {
  const image = await load(uri);
  const { part, size } = planCut({ width: image.naturalWidth, height: image.naturalHeight }, cut);
  const canvas = document.createElement('canvas');
  Object.assign(canvas, size);
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('The picture could not be drawn.');
  // A JPEG can't be transparent. Without white, those parts would turn black.
  pen.fillStyle = 'white';
  pen.fillRect(0, 0, size.width, size.height);
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(image, part.x, part.y, part.width, part.height, 0, 0, size.width, size.height);
  const data = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', QUALITY));
  if (!data) throw new Error('The picture could not be written.');
  return { uri: addressOf(data), ...size, name: jpegName(name), mimeType: 'image/jpeg', size: data.size };
}
