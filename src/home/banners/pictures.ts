/*
 * Draws the card backgrounds and the welcome figure as SVG markup that is handed to `picture` with
 * its width and height. `sheet` paints a full rectangle of 331 by 132 first and the art over it,
 * since SVG paints in the order of the markup. All pictures share the height of 132, so the layers
 * of a card line up.
 */
import { picture } from '@/ui-kit/icons/draw';

// Backgrounds of cards, cut to their shape. What is in them stands on the left, where Arabic texts end.

const sheet = (ground: string, art: string) =>
  picture(331, 132, `<rect width="331" height="132" fill="${ground}"/>${art}`);

/**
 * The art ends at x 131 of 331, which leaves the rest of the sheet plain for the text. The large
 * circles run past the left and bottom edges on purpose of the shape: 20 - 92 is already below 0.
 */
export const promotions_background = sheet(
  '#E9EDFE',
  `<circle cx="20" cy="118" r="92" fill="#DCE3FE"/><circle cx="44" cy="132" r="58" fill="#C4D0FC"/>
  <circle cx="126" cy="18" r="5" fill="#C4D0FC"/><circle cx="18" cy="16" r="4" fill="#91A7FA"/>
  <path stroke="#486DF6" stroke-width="4" d="M54 104V62"/>
  <path fill="#486DF6" d="M54 74c-2-17-13-25-30-25 1 17 12 26 30 25z"/>
  <path fill="#91A7FA" d="M54 62c0-17 10-27 28-29 1 18-9 29-28 29z"/>`,
);

/**
 * The crown is symmetrical about x 58. Its tips are at x 31, 58 and 85, where the three balls sit,
 * and its base runs from 36 to 80 like the band below it, so these parts have to move together.
 */
export const halvioPlusBRC = sheet(
  '#EBE9FD',
  `<circle cx="34" cy="74" r="84" fill="#DEDAFC"/><circle cx="58" cy="66" r="42" fill="#C9C2FB"/>
  <path fill="#5F4AF5" d="M36 82l-5-31 14 10 13-18 13 18 14-10-5 31z"/><rect x="36" y="86" width="44" height="6" rx="3" fill="#5F4AF5"/>
  <circle cx="31" cy="48" r="3.5" fill="#5F4AF5"/><circle cx="58" cy="39" r="3.5" fill="#5F4AF5"/><circle cx="85" cy="48" r="3.5" fill="#5F4AF5"/>
  <circle cx="128" cy="24" r="4" fill="#C9C2FB"/><circle cx="112" cy="112" r="6" fill="#C9C2FB"/>`,
);

/** Behind somebody who is welcome. */
export const welcomeCircles = picture(
  245,
  132,
  `<circle cx="76" cy="84" r="116" fill="#6D5AF6"/><circle cx="76" cy="84" r="84" fill="#7D6CF7"/><circle cx="76" cy="84" r="54" fill="#8F80F8"/>`,
);

/**
 * Has no ground of its own, so what lies behind it shows through. The order matters: the back of
 * the hair comes before the face, and the clothes come last to cover the end of the neck.
 */
export const welcomePerson = picture(
  116,
  132,
  `<path fill="#2A1D8F" d="M33 50c-4-26 10-38 26-38s30 12 26 38c-1 9 3 14 1 22H32c-2-8 2-13 1-22z"/>
  <path fill="#F2C3A7" d="M51 64h16v16c0 6-16 6-16 0z"/><ellipse cx="59" cy="48" rx="17" ry="20" fill="#F8D3BC"/>
  <path fill="#2A1D8F" d="M41 44c2-16 12-21 21-20 9 0 15 8 16 19-14 0-22-4-26-10-2 5-6 9-11 11z"/>
  <path stroke="#2A1D8F" stroke-width="1.8" d="M50.5 49q2 1.8 4 0M64 49q2 1.8 4 0M55 58q4.5 3.5 9 0"/>
  <path fill="#C9C2FB" d="M10 132c1-32 15-50 41-54 4 7 12 7 16 0 26 4 40 22 41 54z"/>
  <path stroke="#9F92F9" stroke-width="2" d="M30 132c0-9 1-16 4-22M88 132c0-9-1-16-4-22"/>`,
);
