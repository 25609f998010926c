/*
 * Composes a video session, a calendar and a clock, each on a canvas of 326 by 366, so that they
 * fit together when stacked at the same size. The session is joined from the pieces plants, phone,
 * ownPicture and callButtons, which already use the coordinates of that canvas. Their order in the
 * string is their depth: the phone hides the roots of the plants, and the small picture and the
 * buttons lie on its screen.
 */
import { introDrawing, leaf, paint } from './paint';
import { manInGhutra, womanInScarf } from './people';

const { blue, deep, ink, sky, mist, air, coral, mint, leafShade } = paint;

/**
 * Two fans of three leaves, with negative turns leaning left. In each, the last leaf is nearly
 * upright and lies on top. A leaf of length 96 gets curves 26 to either side and a vein 72 long.
 */
const plants = `
  ${leaf(78, 322, -38, 96, sky, paint.skyShade)}${leaf(70, 330, -74, 74, mist, sky)}${leaf(88, 326, -8, 84, mist, sky)}
  ${leaf(250, 326, 34, 100, paint.leaf, leafShade)}${leaf(258, 332, 70, 70, mint, paint.leaf)}${leaf(244, 330, 6, 80, mint, paint.leaf)}`;

/**
 * The screen lies 6 inside the body on each side, and its corner radius is 30 - 6 = 24, so these
 * numbers change together. The woman is scaled by 1.4 from x 79, which puts her middle at 79 + 84
 * = 163, that of the phone. The white panel is painted after her and covers her lower edge.
 */
const phone = `
  <rect x="84" y="26" width="158" height="314" rx="30" fill="${ink}"/>
  <rect x="90" y="32" width="146" height="302" rx="24" fill="#FFE9DB"/>
  <path fill="#FFDCC6" d="M90 150c30-20 60-6 84-18s40-24 62-14v130H90z"/>
  <g transform="translate(79 84) scale(1.4)">${womanInScarf}</g>
  <path fill="#FFFFFF" d="M90 246h146v64a24 24 0 0 1-24 24h-98a24 24 0 0 1-24-24z"/>
  <rect x="140" y="38" width="46" height="9" rx="4.5" fill="${ink}"/>`;

/**
 * At .375 the figure's square is 45 wide in a picture of 42, hence the shift of -1.5 to centre it.
 * There is no clipping: the white frame comes last and covers where the shoulders end.
 */
const ownPicture = `
  <g transform="translate(186 58)">
    <rect width="42" height="54" rx="11" fill="${mist}"/>
    <g transform="translate(-1.5 10) scale(.375)">${manInGhutra}</g>
    <rect x="-1" y="-1" width="44" height="56" rx="12" stroke="#FFFFFF" stroke-width="3"/>
  </g>`;

/**
 * The buttons sit 39 apart around the phone's middle at 163. The signs on them have coordinates of
 * their own, so moving a circle doesn't move its sign.
 */
const callButtons = `
  <path stroke="${mist}" stroke-width="5" stroke-linecap="round" d="M141 264h44"/>
  <circle cx="124" cy="298" r="17" fill="${air}"/>
  <circle cx="163" cy="298" r="17" fill="${air}"/>
  <circle cx="202" cy="298" r="17" fill="${coral}"/>
  <path stroke="${blue}" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round" d="M120.5 292.5a3.5 3.5 0 0 1 7 0v4a3.5 3.5 0 0 1-7 0zM117.5 297.5a6.5 6.5 0 0 0 13 0M124 304v3M157 293h6a2.5 2.5 0 0 1 2.5 2.5v5a2.5 2.5 0 0 1-2.5 2.5h-6a2.5 2.5 0 0 1-2.5-2.5v-5a2.5 2.5 0 0 1 2.5-2.5zM165.5 297l5-3v8l-5-3"/>
  <path stroke="#FFFFFF" stroke-width="4" stroke-linecap="round" d="M194.5 301c4-4.5 11-4.5 15 0"/>`;

/**
 * The days are strokes of almost no length whose round ends make dots. The second row leaves out x
 * 60, where the coral circle with the tick goes. The card turns around its upper left corner, not
 * its centre.
 */
export const introCalendar = introDrawing(
  326,
  366,
  `<g transform="translate(14 168) rotate(-6)">
    <rect x="2" y="5" width="98" height="96" rx="18" fill="${deep}" opacity=".12"/>
    <rect width="98" height="96" rx="18" fill="#FFFFFF"/>
    <path fill="${blue}" d="M0 28V18A18 18 0 0 1 18 0h62a18 18 0 0 1 18 18v10z"/>
    <path stroke="${sky}" stroke-width="6" stroke-linecap="round" d="M28-5v12M70-5v12"/>
    <path stroke="${mist}" stroke-width="9" stroke-linecap="round" d="M18 44h.01M39 44h.01M60 44h.01M81 44h.01M18 61h.01M39 61h.01M81 61h.01M18 78h.01M39 78h.01M60 78h.01"/>
    <circle cx="60" cy="61" r="11" fill="${coral}"/>
    <path stroke="#FFFFFF" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round" d="M55 61l3.5 3.5 6.5-7"/>
  </g>`,
);

/** A clock that shows nearly an hour. */
export const withinTheHour = introDrawing(
  326,
  366,
  `<g transform="translate(262 196)">
    <circle cx="2" cy="5" r="41" fill="${deep}" opacity=".12"/>
    <circle r="41" fill="#FFFFFF"/>
    <circle r="29" stroke="${air}" stroke-width="8"/>
    <path stroke="${blue}" stroke-width="8" stroke-linecap="round" d="M0-29a29 29 0 1 1-25.1 14.5"/>
    <path fill="${coral}" stroke="${coral}" stroke-width="2" stroke-linejoin="round" d="M3.5-14L-8 3h8l-3.5 12L9-3H1z"/>
  </g>`,
);

/** A session by video. */
export const introSession = introDrawing(
  326,
  366,
  `<path fill="${air}" d="M163 22c74-6 142 40 150 128 7 78-30 178-128 190C86 352 14 296 10 204 6 110 76 29 163 22z"/>
  <circle cx="262" cy="86" r="30" fill="${paint.sun}"/>
  ${plants}${phone}${ownPicture}${callButtons}`,
);
