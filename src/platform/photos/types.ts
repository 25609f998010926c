import { type LocalFile } from '../files';

export type Size = { width: number; height: number };

export type Photo = LocalFile & Size;

/** In points of the picture, from its upper left corner. */
export type Frame = Size & { x: number; y: number };

export type Cut = {
  /** The part that is kept; all of it unless given. */
  frame?: Frame;
  /** The result fits into this. Smaller pictures stay as they are. */
  largest?: Size;
};
