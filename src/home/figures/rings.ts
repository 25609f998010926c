import { circle, picture } from '@/ui-kit/icons/draw';
import { bubble, heart, padlock, star } from '@/ui-kit/icons/shapes';

/** Points of the design canvas. The outer ring hangs a little lower than the others. */
const SIZE = 300;
const MIDDLE = 150;

type Place = { ring: number; angle: number; across: number; right?: number; lower?: number };

/** A point of a ring: angles run clockwise from its leftmost one. */
function at({ ring, angle, right = 0, lower = 0 }: Place) {
  const turn = (angle * Math.PI) / 180;
  const x = MIDDLE - (ring / 2) * Math.cos(turn) + right;
  const y = MIDDLE + (ring === 290 ? 10 : 0) - (ring / 2) * Math.sin(turn) + lower;
  return [+x.toFixed(1), +y.toFixed(1)] as const;
}

const ring = (across: number, lower = 0) =>
  `<path d="${circle(MIDDLE, MIDDLE + lower, across / 2)}" stroke="#E9EDFE" stroke-width="2"/>`;

function dot(color: string, place: Place, edge = 0) {
  const [x, y] = at(place);
  return `<circle cx="${x}" cy="${y}" r="${place.across / 2 - edge / 2}" fill="${color}" stroke="#FFFFFF" stroke-width="${edge}"/>`;
}

/** A small drawing on a round ground. */
function sign(art: string, [ground, ink]: [string, string], place: Place) {
  const [x, y] = at(place);
  const scale = (place.across * 0.58) / 24;
  const corner = (middle: number) => +(middle - 12 * scale).toFixed(2);
  return `${dot(ground, place)}<g transform="translate(${corner(x)} ${corner(y)}) scale(${+scale.toFixed(3)})"><path d="${art}" stroke="${ink}" stroke-width="2"/></g>`;
}

/** Rings around the place of the logo, with what a session is made of: trust, warmth, words, a little light. */
export const rings = picture(
  SIZE,
  SIZE + 10,
  [
    ring(290, 10),
    ring(221),
    ring(153),
    ring(89),
    sign(heart(), ['#FFD5DF', '#D8436B'], { ring: 290, angle: 50, across: 25 }),
    dot('#F2F3F4', { ring: 290, angle: 90, across: 35 }, 5),
    dot('#FFC145', { ring: 290, angle: 160, across: 16, right: -20 }),
    dot('#C9B8F5', { ring: 290, angle: 72, across: 13, lower: 20 }),
    sign(bubble, ['#E0F5FB', '#0083A6'], { ring: 221, angle: 120, across: 25 }),
    dot('#8FD3F4', { ring: 221, angle: 0, across: 13 }),
    sign(star, ['#FFEEC3', '#B07A00'], { ring: 221, angle: 190, across: 20, right: 15 }),
    sign(padlock, ['#E9EDFE', '#486DF6'], { ring: 153, angle: 30, across: 25 }),
    dot('#F2F3F4', { ring: 153, angle: 150, across: 25 }),
  ].join(''),
);
