/*
 * Builds SVG markup as plain strings, once, when the module is loaded. The morning and the haze
 * share a canvas of 366 by 366, so they line up when laid over each other at the same size. The
 * portraits wrap figures from people, and the seal stands on its own small canvas.
 */
import { introDrawing, leaf, paint } from './paint';
import { manInGhutra, womanInScarf, womanWithGlasses } from './people';

/** A morning behind the cards: the sun comes up between two branches. */
export const morning = introDrawing(
  366,
  366,
  `<circle cx="206" cy="58" r="26" fill="${paint.sun}"/>
  <path stroke="${paint.sky}" stroke-width="2.5" stroke-linecap="round" d="M58 100c20-40 34-52 40-62"/>
  ${leaf(98, 40, 18, 30, paint.sky)}${leaf(88, 56, -34, 28, paint.mist)}${leaf(84, 62, 62, 28, paint.sky)}
  ${leaf(72, 80, -44, 30, paint.sky)}${leaf(70, 82, 66, 28, paint.mist)}
  <path stroke="${paint.leaf}" stroke-width="2.5" stroke-linecap="round" d="M300 100c-6-30-18-44-26-52"/>
  ${leaf(274, 50, -30, 26, paint.leaf)}${leaf(286, 64, 40, 24, paint.mint)}
  ${leaf(287, 66, -70, 24, paint.leaf)}${leaf(297, 86, 46, 24, paint.leaf)}`,
);

/**
 * The figures are drawn for a square of 120, so the canvas has to keep that size. Their shoulders
 * run on to y 122, and the edge cuts them off straight. The ground is not painted in the portrait,
 * which is transparent around the figure; it goes along as a separate colour.
 */
export const psychologist = { portrait: introDrawing(120, 120, womanInScarf), ground: paint.peach };
/**
 * The same figure also appears in the small picture of the video session, so a change to it shows
 * in both places.
 */
export const psychiatrist = { portrait: introDrawing(120, 120, manInGhutra), ground: paint.mist };
export const socialWorker = { portrait: introDrawing(120, 120, womanWithGlasses), ground: paint.mint };

/** The seal of a licence. */
export const seal = introDrawing(
  26,
  26,
  `<path fill="${paint.blue}" d="M13 1l2.9 2.2 3.6-.5 1.4 3.4 3.4 1.4-.5 3.6L26 14l-2.2 2.9.5 3.6-3.4 1.4-1.4 3.4-3.6-.5L13 27l-2.9-2.2-3.6.5-1.4-3.4-3.4-1.4.5-3.6L0 14l2.2-2.9-.5-3.6 3.4-1.4 1.4-3.4 3.6.5z" transform="translate(0 -1)"/>
  <path stroke="#FFFFFF" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round" d="M8.7 13.2l3 3 5.8-6.2"/>`,
);

/** Makes the lower end of the disc fade into the page, together with the last card. */
export const haze = introDrawing(
  366,
  366,
  `<defs><linearGradient id="intro-haze" x1="0" y1="0" x2="0" y2="1">
    <stop offset=".78" stop-color="#FFFFFF" stop-opacity="0"/><stop offset=".94" stop-color="#FFFFFF"/>
  </linearGradient></defs><path fill="url(#intro-haze)" d="M0 0h366v366H0z"/>`,
);
