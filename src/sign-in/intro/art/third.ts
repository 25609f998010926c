import { introDrawing, leaf, paint } from './paint';
import { features, tan, tanShade } from './people';

const { blue, sky, skyShade, mist, air, mint, leafShade, hair } = paint;

// The shield on a drawing of 340 by 369: its upper edge, and its sides down to where they turn inwards.
const UPPER =
  'M70 244C50 200 46 150 47.4 95.4 90 90 134 74 169.9 44.7c36 29.3 80 45.3 122.5 50.7 1.4 54.6-2.6 104.6-22.6 148.6';
const LOWER = 'M269.8 244C247 296 212 340 169.9 364 128 340 93 296 70 244';

export const introShield = introDrawing(
  340,
  369,
  `<path fill="${mist}" d="M169.9 38L298 90c6 120-40 230-128.1 279C82 320 36 210 42 90z"/>
  <path fill="${air}" d="M169.9 66c32 25 68 39 106 45 0 97-36 187-106 232-70-45-106-135-106-232 38-6 74-20 106-45z"/>`,
);

/**
 * The surroundings of the shield, in the white of the page, so that what moves behind it is only visible in
 * the shield. The lower part also covers the shoulders, while the head stands above the edge.
 */
export const aroundAbove = introDrawing(
  340,
  369,
  `<path fill="#FFFFFF" d="${UPPER}V245h71V-1H-1V245h71z"/>
  <circle cx="292" cy="58" r="24" fill="${paint.sun}"/>
  <path stroke="${mist}" stroke-width="9" stroke-linecap="round" d="M42 52h.01M318 152h.01"/>
  <path stroke="${sky}" stroke-width="6" stroke-linecap="round" d="M22 172h.01M66 26h.01"/>`,
);

export const aroundBelow = introDrawing(
  340,
  369,
  `<path fill="#FFFFFF" d="${LOWER}H-1v126h342V244z"/>
  ${leaf(70, 334, -40, 84, sky, skyShade)}${leaf(64, 342, -76, 58, mist, sky)}${leaf(80, 338, -12, 88, mist, sky)}
  ${leaf(268, 336, 38, 86, paint.leaf, leafShade)}${leaf(276, 342, 74, 58, mint, paint.leaf)}${leaf(260, 338, 10, 84, mint, paint.leaf)}`,
);

const head = `
  <path fill="${tan}" d="M41.5 46c-4-1-6 1.5-5 5s4 5.5 6.5 4zM78.5 46c4-1 6 1.5 5 5s-4 5.5-6.5 4z"/>
  <path fill="${tan}" d="M41 45c0-12 8-21 19-21s19 9 19 21v7c0 13-8.5 22-19 22S41 65 41 52z"/>
  <path fill="${hair}" d="M41 50c-6-9-6-24 2-31 6-5.5 15-7.5 24-5 11 2 16.5 10 16 20 0 6-2 11-4 16-.5-4.5-1-8.5-3-12-8 1-17 0-23-5-2 5-6 7-9 7-1 3-2 6.5-3 10z"/>
  <path fill="${hair}" d="M41 49c1.5 3.5 2.5 7 4.5 9 4 5 8-1 14.5-1s10.5 6 14.5 1c2-2 3-5.5 4.5-9 1 16-7 27-19 27S40 65 41 49z"/>
  ${features({ eyes: 'closed', beard: true })}`;

/** A patient who feels safe. The shoulders continue below the shield. */
export const patient = introDrawing(
  340,
  369,
  `<path fill="${blue}" d="M52 400c2-110 20-176 86-194 16-4 20-8 20-18h24c0 10 4 14 20 18 66 18 84 84 86 194z"/>
  <path fill="#3559E0" d="M126 209c10 22 27 33 44 33s34-11 44-33l-12-4c-4 14-17 22-32 22s-28-8-32-22z"/>
  <path fill="${tanShade}" d="M147 150h46v46c0 24-46 24-46 0z"/>
  <g transform="translate(33.2 8) scale(2.28)">${head}</g>`,
);

export const badge = introDrawing(
  60,
  60,
  `<circle cx="30" cy="30" r="28" fill="${blue}" stroke="#FFFFFF" stroke-width="4"/>
  <path stroke="#FFFFFF" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round" d="M20 31l7 7 14-15"/>`,
);

export const shine = introDrawing(
  100,
  1000,
  `<defs><linearGradient id="intro-shine" x1="1" y1="0" x2="0" y2="0">
    ${[0.1, 0, 0.2, 0.1, 0.3, 0.4, 0.4, 1, 0.5, 0.9, 0.6, 0.9, 0.7, 1, 0.8, 0.4, 0.9, 0.1, 1, 0].reduce((stops, value, at, all) => (at % 2 ? `${stops}<stop offset="${all[at - 1]}" stop-color="#FDFEFE" stop-opacity="${value}"/>` : stops), '')}
  </linearGradient></defs><rect width="100" height="1000" rx="18" fill="url(#intro-shine)"/>`,
);
