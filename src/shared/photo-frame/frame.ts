import { type Frame, type Size } from '@/platform/photos';

export type Corner = { right: boolean; lower: boolean };

/** The largest size of the picture that fits into the room. */
export function fit(picture: Size, room: Size): Size {
  const scale = Math.min(room.width / picture.width, room.height / picture.height);
  return { width: picture.width * scale, height: picture.height * scale };
}

/** The smallest frame that fingers can still move. */
const LEAST = 64;

const within = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), Math.max(least, most));

/** The frame after a finger has moved it. It doesn't leave the picture. */
export const moved = (frame: Frame, x: number, y: number, picture: Size): Frame => ({
  ...frame,
  x: within(frame.x + x, 0, picture.width - frame.width),
  y: within(frame.y + y, 0, picture.height - frame.height),
});

/** One side of the frame, which begins at `start`, after one of its ends was moved. */
function pulled(start: number, length: number, by: number, movesEnd: boolean, room: number) {
  const least = Math.min(LEAST, room);
  if (movesEnd) return [start, within(length + by, least, room - start)] as const;
  const end = start + length;
  const next = within(start + by, 0, end - least);
  return [next, end - next] as const;
}

/** The frame after one of its corners was pulled. The opposite corner stays. */
export function resized(frame: Frame, corner: Corner, x: number, y: number, picture: Size): Frame {
  const [left, width] = pulled(frame.x, frame.width, x, corner.right, picture.width);
  const [top, height] = pulled(frame.y, frame.height, y, corner.lower, picture.height);
  return { x: left, y: top, width, height };
}

/** Turns a frame on the screen into points of the picture itself. */
export function toPicture(frame: Frame, shown: Size, picture: Size): Frame {
  const scale = picture.width / shown.width;
  const x = Math.round(frame.x * scale);
  const y = Math.round(frame.y * scale);
  return {
    x,
    y,
    width: within(Math.round(frame.width * scale), 1, picture.width - x),
    height: within(Math.round(frame.height * scale), 1, picture.height - y),
  };
}
