import { height, width } from './sizing';

/**
 * What all screens have in common; docs/look.md says when to take which. Numbers are points of the design canvas.
 */

/** Texts by name, for the `look` of `AppText`. */
export const looks = {
  title: { size: 28, weight: '500' },
  headline: { size: 24, weight: '500' },
  subject: { size: 20, weight: '500' },
  body: { size: 17, weight: '400' },
  text: { size: 15, weight: '400' },
  note: { size: 13, weight: '400' },
  tiny: { size: 12, weight: '400' },
  badge: { size: 11, weight: '500' },
} as const;

export type Look = keyof typeof looks;

const distances = (scale: (points: number) => number) => ({
  tight: scale(4),
  close: scale(8),
  near: scale(12),
  edge: scale(16),
  apart: scale(24),
  far: scale(32),
});

/** Distances to the side. */
export const across = distances(width);
/** Distances up and down. */
export const down = distances(height);

/** Corners are the same on every device. */
export const corner = { field: 6, box: 8, sheet: 16, round: 999 };

/** The least that a finger finds. It stays the same in small windows. */
export const TOUCH = 44;

/** Heights of what is pressed. */
export const tall = {
  button: Math.max(TOUCH, height(56)),
  row: Math.max(TOUCH, height(56)),
  chip: width(32),
};

/** Shadows of what lies above the page. */
export const lift = {
  bar: { boxShadow: '0 -4px 16px rgba(10, 19, 38, 0.05)' },
  menu: { boxShadow: '0 8px 24px rgba(10, 19, 38, 0.12)' },
};
