/*
 * Composes two sorts of drawings from a seed: landscapes in several formats, and simple round
 * faces. A landscape takes its palette, sun, hills and plants from one shared set of choices, and
 * lists them from far to near so that nearer things cover farther ones. Its sizes are shares of
 * the height, which lets the same steps fill a flat banner and a tall story. A face involves no
 * chance: the seed is a number that selects an entry of a table.
 */
import { choices } from './chance';
import type { Drawing, Line, Point, Shape } from './drawing';

/** The sky from top to bottom, the light in it, and the hills from the farthest to the nearest. */
const PALETTES = [
  { sky: ['#cfe3f2', '#fbeee0'], light: '#fff7e8', hills: ['#b5cfdc', '#8fb3c2', '#5f8fa0', '#3b6a7c'] },
  { sky: ['#f7dfd3', '#fdf3e6'], light: '#ffffff', hills: ['#e8c3b0', '#d39f8c', '#a9746c', '#7a5156'] },
  { sky: ['#d9e9df', '#f6f6e6'], light: '#fffdf2', hills: ['#b9d5bf', '#8fb99c', '#5f9279', '#3c6c5a'] },
  { sky: ['#dcd8ee', '#f7e6ea'], light: '#fff6f2', hills: ['#c2b9dc', '#9f94c4', '#7369a0', '#4c4777'] },
  { sky: ['#bfdfe3', '#eef6ee'], light: '#ffffff', hills: ['#9fcbcd', '#74afb3', '#478a92', '#2b636d'] },
] as const;

/**
 * Heights for a width of 100. In the SVG both are multiplied by 8, so a story is 800 by 1424.
 */
const HEIGHTS = { cover: 62, banner: 38, story: 178, square: 100 };
export type SceneKind = keyof typeof HEIGHTS;

type Chance = ReturnType<typeof choices>;

function hill({ between }: Chance, height: number, top: number, fill: string): Shape {
  // The top is a share of the height, counted downwards. The nearest hill has 0.5 + 3 * 0.13 =
  // 0.89, so each point of its crest asks for 0.82 to 0.96. The outline goes past both sides and
  // below the picture, which keeps its rounded ends out of sight.
  const crest = [-10, 15, 40, 65, 90, 112].map((x): Point => [x, between(top - 0.07, top + 0.07) * height]);
  return { through: [...crest, [120, height * 1.3], [-20, height * 1.3]], fill };
}

function plant(
  { between }: Chance,
  x: number,
  ground: number,
  size: number,
  colour: string,
): (Shape | Line)[] {
  const lean = between(-0.15, 0.15) * size;
  const leaves = [0.35, 0.55, 0.75, 0.95].flatMap((share) =>
    [-1, 1].map((side): Shape => {
      const [fromX, fromY] = [x + lean * share, ground - size * share];
      // Leaves get shorter towards the tip: 0.27 of the size at share 0.35, but 0.09 at 0.95. They
      // start exactly on the stem, whose three points lie on a straight line.
      const reach = side * size * 0.3 * (1.25 - share);
      return {
        through: [
          [fromX, fromY],
          [fromX + reach * 0.55, fromY - size * 0.16],
          [fromX + reach, fromY - size * 0.14],
          [fromX + reach * 0.6, fromY - size * 0.03],
        ],
        fill: colour,
      };
    }),
  );
  return [
    {
      along: [
        [x, ground],
        [x + lean * 0.5, ground - size * 0.5],
        [x + lean, ground - size],
      ],
      stroke: colour,
      width: 0.7,
    },
    ...leaves,
  ];
}

/** A quiet landscape: covers of programs, courses and articles, banners, stories. */
export const scene =
  (kind: SceneKind) =>
  (seed: string): Drawing => {
    // The kind is not part of this text, so a cover and a banner with the same seed start from the
    // same choices and differ by their height.
    const chance = choices(`scene ${seed}`);
    const { oneOf, between } = chance;
    const { sky, light, hills } = oneOf(PALETTES);
    const height = HEIGHTS[kind];
    // The limit keeps the sun of a tall story at 11, as in a square; a cover has 6.82.
    const radius = Math.min(height, 100) * 0.11;
    const sun: Point = [between(22, 78), height * between(0.2, 0.34)];
    const near = hills[3];
    return {
      height,
      ground: sky,
      shapes: [
        { at: sun, radius: [radius * 1.8, radius * 1.8], fill: light, opacity: 0.35 },
        { at: sun, radius: [radius, radius], fill: light, opacity: 0.95 },
        ...hills.map((fill, index) => hill(chance, height, 0.5 + index * 0.13, fill)),
        ...plant(chance, between(8, 20), height * 1.02, Math.min(height, 80) * 0.34, near),
        ...plant(chance, between(80, 92), height * 1.02, Math.min(height, 80) * 0.42, near),
      ],
    };
  };

/**
 * The position in this list is the mood, so the order matters. A larger y is lower: a middle at 72
 * between corners at 58 smiles, and one at 60 between corners at 71 frowns.
 */
const FACES = [
  {
    ground: ['#ffe9a8', '#ffd873'],
    ink: '#7a5a12',
    mouth: [
      [34, 58],
      [50, 72],
      [66, 58],
    ],
  },
  {
    ground: ['#d6efc9', '#b3dd9f'],
    ink: '#3d6a2b',
    mouth: [
      [37, 61],
      [50, 68],
      [63, 61],
    ],
  },
  {
    ground: ['#dfe5ea', '#c3ccd4'],
    ink: '#4a5560',
    mouth: [
      [38, 64],
      [50, 64],
      [62, 64],
    ],
  },
  {
    ground: ['#cfe0f5', '#a9c6ea'],
    ink: '#2f4f7d',
    mouth: [
      [37, 69],
      [50, 62],
      [63, 69],
    ],
  },
  {
    ground: ['#f3cfc9', '#e6a79e'],
    ink: '#7d332a',
    mouth: [
      [35, 71],
      [50, 60],
      [65, 71],
    ],
  },
] as const;

/** A round face from glad (0) to troubled (4): moods. */
export function mood(seed: string): Drawing {
  // Any text gives a face: "7" leads to entry 2, "-3" to entry 3, and text that doesn't start with
  // a number to entry 0. Without Math.abs, a negative remainder would find no entry.
  const { ground, ink, mouth } = FACES[Math.abs(Number.parseInt(seed, 10) || 0) % FACES.length]!;
  return {
    height: 100,
    ground: ['#ffffff', '#ffffff'],
    shapes: [
      { at: [50, 50], radius: [46, 46], fill: ground[1] },
      { at: [50, 47], radius: [42, 41], fill: ground[0] },
      { at: [36, 42], radius: [4, 5.4], fill: ink },
      { at: [64, 42], radius: [4, 5.4], fill: ink },
      { along: mouth, stroke: ink, width: 4.2 },
    ],
  };
}
