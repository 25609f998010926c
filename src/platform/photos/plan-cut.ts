import { type Cut, type Frame, type Size } from './types';

/** The part of the frame within the picture, in whole points. Picture editors refuse anything else. */
function within({ x, y, width, height }: Frame, picture: Size): Frame {
  const hold = (value: number, most: number) => Math.min(Math.max(Math.round(value), 0), most);
  const left = hold(x, picture.width - 1);
  const top = hold(y, picture.height - 1);
  return {
    x: left,
    y: top,
    width: Math.max(hold(x + width, picture.width) - left, 1),
    height: Math.max(hold(y + height, picture.height) - top, 1),
  };
}

/** Which part of the picture is kept, and how large it is drawn. */
export function planCut(picture: Size, { frame, largest }: Cut): { part: Frame; size: Size } {
  const part = within(frame ?? { x: 0, y: 0, ...picture }, picture);
  const scale = largest ? Math.min(largest.width / part.width, largest.height / part.height, 1) : 1;
  const scaled = (length: number) => Math.max(Math.round(length * scale), 1);
  return { part, size: { width: scaled(part.width), height: scaled(part.height) } };
}

/** The picture's own name, ending in ".jpg" now. */
export const jpegName = (name: string): string => `${name.replace(/\.[^.]*$/, '') || 'photo'}.jpg`;
