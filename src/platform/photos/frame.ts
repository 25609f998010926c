import { type Frame } from './types';

/** The whole points of the frame that lie inside the picture; editors refuse anything else. */
export function fitFrame({ x, y, width, height }: Frame, picture: { width: number; height: number }): Frame {
  const within = (value: number, most: number) => Math.min(Math.max(Math.round(value), 0), most);
  const left = within(x, picture.width - 1);
  const top = within(y, picture.height - 1);
  return {
    x: left,
    y: top,
    width: Math.max(within(x + width, picture.width) - left, 1),
    height: Math.max(within(y + height, picture.height) - top, 1),
  };
}
