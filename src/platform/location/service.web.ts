import { type Position } from './types';

/** A position that was read a moment ago is near enough, and comes at once. */
const RECENT = 60_000;

export const read = () =>
  new Promise<Position>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy: true,
      maximumAge: RECENT,
    });
  });
