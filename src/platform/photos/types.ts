import { type LocalFile } from '../files';

export type Photo = LocalFile & { width: number; height: number };

/** In points of the picture, from its upper left corner. */
export type Frame = { x: number; y: number; width: number; height: number };

export type Camera = 'front' | 'back';
