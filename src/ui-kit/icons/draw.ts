/**
 * One family of icons: a grid of 24, outlines 1.5 wide with round ends and corners, circles 20 across, squares 18.
 * The colour stands on the root, where a caller's `stroke` replaces it.
 * No gradients, clips or masks: they work by ids, and a browser loses those of a hidden screen.
 */
export const ink = '#0A1326';
export const gray = '#7B8292';
export const blue = '#486DF6';
export const red = '#DB1818';
export const green = '#13C16D';

interface Look {
  color?: string;
  /** Width and height that the drawing has by itself. */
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

/** A dot a little heavier than the line, so that both look alike; a closed one would leave a hole in browsers. */
export const dot = (x: number, y: number) => `M${x - 0.2} ${y}h.4M${x} ${y - 0.2}v.4`;

// What several icons share is drawn once.
export const ring = circle(12, 12, 9.25);
export const clockHands = 'M12 6.75V12l3.5 2';
export const person = `${circle(12, 7.25, 3.75)}M4.75 20.5a7.25 6.5 0 0 1 14.5 0`;
export const page =
  'M13.5 2.75H7.75a3 3 0 0 0-3 3v12.5a3 3 0 0 0 3 3h8.5a3 3 0 0 0 3-3V8.5zV6.5a2 2 0 0 0 2 2h3.75';
export const calendar = `${box(3.25, 4.75, 17.5, 16.5, 3.25)}M8 2.75v4M16 2.75v4M3.25 10h17.5`;
export const envelope = `${box(2.75, 4.75, 18.5, 14.5, 3)}M3.5 7.25l6.95 5.1a2.6 2.6 0 0 0 3.1 0l6.95-5.1`;
export const handset =
  'M5.6 3.25h2.55a1.5 1.5 0 0 1 1.45 1.1l.85 3.05a1.5 1.5 0 0 1-.4 1.45L8.6 10.3a11.2 11.2 0 0 0 5.1 5.1l1.45-1.45a1.5 1.5 0 0 1 1.45-.4l3.05.85a1.5 1.5 0 0 1 1.1 1.45v2.55a2.35 2.35 0 0 1-2.35 2.35C10.2 20.75 3.25 13.8 3.25 5.6A2.35 2.35 0 0 1 5.6 3.25z';
export const roundBubble = 'M7.66 20.17a9.25 9.25 0 1 0-3.83-3.83l-.95 3.6a1 1 0 0 0 1.22 1.22z';
export const bubble =
  'M6 3.75h12A3.25 3.25 0 0 1 21.25 7v7.5A3.25 3.25 0 0 1 18 17.75h-5.4l-3.95 3.1a.75.75 0 0 1-1.2-.6v-2.5H6A3.25 3.25 0 0 1 2.75 14.5V7A3.25 3.25 0 0 1 6 3.75z';
export const shield =
  'M12 2.75c2.15 1.5 4.6 2.35 7.25 2.5v6c0 4.6-2.85 8.1-7.25 10-4.4-1.9-7.25-5.4-7.25-10v-6c2.65-.15 5.1-1 7.25-2.5z';
export const bell =
  'M12 2.75A6.25 6.25 0 0 0 5.75 9v2.9c0 .75-.25 1.45-.7 2.05l-1 1.3a1.4 1.4 0 0 0 1.1 2.25h13.7a1.4 1.4 0 0 0 1.1-2.25l-1-1.3a3.4 3.4 0 0 1-.7-2.05V9A6.25 6.25 0 0 0 12 2.75zM9.25 20.4c.7.55 1.65.85 2.75.85s2.05-.3 2.75-.85';
export const magnifier = `${circle(10.5, 10.5, 7.75)}M16 16l5.25 5.25`;
export const bin =
  'M3.75 6.25h16.5M8.75 6.25V5A2.25 2.25 0 0 1 11 2.75h2A2.25 2.25 0 0 1 15.25 5v1.25M18.75 6.25l-.8 12.2a3 3 0 0 1-3 2.8h-5.9a3 3 0 0 1-3-2.8l-.8-12.2M10 11v5.5M14 11v5.5';
export const shareTray =
  'M8 9.75h-.75a3 3 0 0 0-3 3v5.5a3 3 0 0 0 3 3h9.5a3 3 0 0 0 3-3v-5.5a3 3 0 0 0-3-3H16M12 14.75v-12M8 6.5l4-3.75 4 3.75';
export const wallet =
  'M2.75 5.5v11.75a3 3 0 0 0 3 3h12.5a3 3 0 0 0 3-3v-7a3 3 0 0 0-3-3H4.5a1.75 1.75 0 0 1 0-3.5h11a2.25 2.25 0 0 1 2.25 2.25v1.25M21.25 11.75H18.5a2 2 0 0 0 0 4h2.75';
export const crown =
  'M4.6 17.25L2.85 8.4a.6.6 0 0 1 .95-.6l3.9 2.9a.6.6 0 0 0 .87-.15l2.9-4.75a.6.6 0 0 1 1.06 0l2.9 4.75a.6.6 0 0 0 .87.15l3.9-2.9a.6.6 0 0 1 .95.6l-1.75 8.85z';

/** A question mark 9.5 high whose bow has its centre at the given point. */
export const question = (x: number, y: number, r = 2.5) => {
  const at = (n: number) => +(n * (r / 2.5)).toFixed(2);
  return `M${x - r} ${y}a${r} ${r} 0 1 1 ${at(3.9)} ${at(2.07)}c${at(-0.9)} ${at(0.6)} ${at(-1.4)} ${at(1.1)} ${at(-1.4)} ${at(2.08)}v${at(0.2)}${dot(x, y + at(7.1))}`;
};

const heartCurve =
  'c-.95-1.4-2.5-2.2-4.25-2.2-2.76 0-5 2.26-5 5.05 0 4.7 4.6 8.35 8.3 11 .57.4 1.33.4 1.9 0 3.7-2.65 8.3-6.3 8.3-11 0-2.79-2.24-5.05-5-5.05-1.75 0-3.3.8-4.25 2.2z';

/** A heart about the given point, `k` times as large as the full one. */
export const heart = (x = 12, y = 12.25, k = 1) =>
  `M${x} ${y - 6 * k}${heartCurve.replace(/-?\d*\.\d+|-?\d+/g, (n) => ` ${+(Number(n) * k).toFixed(2)}`)}`;

export const gift = `${box(4.25, 11.25, 15.5, 10, 2)}${box(2.75, 7.25, 18.5, 4, 1.25)}M12 7.25v14M12 7.25C10 7.25 7 6.5 7 4.75c0-2.5 4-2.5 5 2.5 1-5 5-5 5-2.5 0 1.75-3 2.5-5 2.5z`;
export const padlock = `${box(4.75, 9.75, 14.5, 11.5, 3)}M7.75 9.75V7a4.25 4.25 0 0 1 8.5 0v2.75M12 14v3`;
export const star =
  'M11.02 3.63Q12 2 12.98 3.63L15.12 7.19Q15.59 7.96 16.46 8.16L20.52 9.1Q22.37 9.53 21.12 10.97L18.4 14.11Q17.81 14.79 17.88 15.68L18.24 19.83Q18.41 21.72 16.66 20.98L12.83 19.36Q12 19 11.17 19.36L7.34 20.98Q5.59 21.72 5.76 19.83L6.12 15.68Q6.19 14.79 5.6 14.11L2.88 10.97Q1.63 9.53 3.48 9.1L7.54 8.16Q8.41 7.96 8.88 7.19z';
