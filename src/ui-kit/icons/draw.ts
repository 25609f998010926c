/**
 * One family of icons: a grid of 24, outlines 1.5 wide with round ends and corners, circles 20 across,
 * squares 18. The colour is on the root element, where a caller's `stroke` replaces it. There are no
 * gradients, clips or masks: they work by ids, and browsers lose those of a hidden screen.
 */
export const ink = '#0A1326';
export const gray = '#7B8292';
export const blue = '#486DF6';
export const red = '#DB1818';
export const green = '#13C16D';

interface Look {
  color?: string;
  /** The width and height of the drawing. */
  size?: number;
  /** Side of the grid that the artwork is drawn on. */
  grid?: number;
  weight?: number;
}

const svg = (size: number, grid: number, look: string, art: string) =>
  `<svg width="${size}" height="${size}" viewBox="0 0 ${grid} ${grid}" ${look}>${art}</svg>`;

/** An outline icon from path data. */
export const outline = (data: string, { color = ink, size = 24, grid = 24, weight = 1.5 }: Look = {}) =>
  svg(
    size,
    grid,
    `stroke="${color}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"`,
    `<path fill="none" d="${data}"/>`,
  );

/** A drawing of several colours from markup. */
export const picture = (width: number, height: number, art: string) =>
  `<svg width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" fill="none" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round">${art}</svg>`;

export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

export const box = (x: number, y: number, w: number, h: number, r: number) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}z`;

/** A dot, slightly heavier than the line so that both look alike. Browsers would draw a closed one hollow. */
export const dot = (x: number, y: number) => `M${x - 0.2} ${y}h.4M${x} ${y - 0.2}v.4`;

// Parts that several icons of the first screen share. All others are in `shapes.ts`.
export const ring = circle(12, 12, 9.25);
export const information = `${ring}M12 11.25v5.5${dot(12, 7.75)}`;
export const alert = `${ring}M12 7.25v5.5${dot(12, 16.25)}`;
export const circledCross = `${ring}M8.75 8.75l6.5 6.5M15.25 8.75l-6.5 6.5`;
export const tick = 'M4.75 12.75l4.75 4.75L19.25 7';
export const toLeft = 'M14.75 5.75L8.5 12l6.25 6.25';
export const toRight = 'M9.25 5.75L15.5 12l-6.25 6.25';
export const upAndDown =
  'M7.5 19.25V4.75M3.75 8.5L7.5 4.75l3.75 3.75M16.5 4.75v14.5M12.75 15.5l3.75 3.75 3.75-3.75';
export const shield =
  'M12 2.75c2.15 1.5 4.6 2.35 7.25 2.5v6c0 4.6-2.85 8.1-7.25 10-4.4-1.9-7.25-5.4-7.25-10v-6c2.65-.15 5.1-1 7.25-2.5z';
export const magnifier = `${circle(10.5, 10.5, 7.75)}M16 16l5.25 5.25`;
/** A question mark 9.5 high whose bow has its centre at the given point. */
export const question = (x: number, y: number, r = 2.5) => {
  const at = (n: number) => +(n * (r / 2.5)).toFixed(2);
  return `M${x - r} ${y}a${r} ${r} 0 1 1 ${at(3.9)} ${at(2.07)}c${at(-0.9)} ${at(0.6)} ${at(-1.4)} ${at(1.1)} ${at(-1.4)} ${at(2.08)}v${at(0.2)}${dot(x, y + at(7.1))}`;
};
