import { type Picked } from '../files';
import { choose, rewrite } from './service';
import { type Cut, type Frame, type Photo, type Size } from './types';

export type { Cut, Frame, Photo, Size };

/** Lets the patient choose a picture, as the device holds it. Use `cutPhoto` before it leaves the device. */
export const pickPhoto = (): Promise<Picked<Photo>> => choose();

/**
 * Writes the picture again as a JPEG, cut and made smaller if asked. The new file doesn't tell where and with
 * which device it was taken, so every picture has to go through here before it is sent.
 */
export const cutPhoto = (photo: Photo, cut: Cut = {}): Promise<Photo> => rewrite(photo, cut);
