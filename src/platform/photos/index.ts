import { type Picked } from '../files';
import { choose, rewrite, take } from './service';
import { type Camera, type Cut, type Frame, type Photo, type Size } from './types';

export type { Camera, Cut, Frame, Photo, Size };

/** Lets the patient choose a picture, as the device holds it. `cutPhoto` makes the one that may leave the device. */
export const pickPhoto = (): Promise<Picked<Photo>> => choose();

/** Opens the camera, after the permission "camera" was given. A browser without one offers its files. */
export const takePhoto = (camera: Camera = 'back'): Promise<Picked<Photo>> => take(camera);

/**
 * Writes the picture anew as a JPEG, cut and made smaller where that is asked for. The new file tells neither where nor
 * with which device it was taken, so every picture takes this way before it is sent.
 */
export const cutPhoto = (photo: Photo, cut: Cut = {}): Promise<Photo> => rewrite(photo, cut);
