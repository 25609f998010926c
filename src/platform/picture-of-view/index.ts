import { type RefObject } from 'react';
import { type View } from 'react-native';
import { type LocalFile } from '../files';
import { take } from './take';

/**
 * Draws what the view shows into a JPEG, ready to be shared under the given name. Give the view a background: a JPEG
 * has no transparency. On Android also set `collapsable={false}`, or the system may have left the view out.
 */
export async function pictureOfView(view: RefObject<View | null>, name = 'halvio'): Promise<LocalFile> {
  if (!view.current) throw new Error('There is no view to draw.');
  return take(view.current, `${name}.jpg`);
}
