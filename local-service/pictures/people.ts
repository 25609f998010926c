/*
 * Builds portraits from layers of shapes on a canvas of 100 by 100. Both woman and man pass their
 * seed to choices, pick colours and what is worn, and list the shapes from back to front, sharing
 * the shoulders, neck, face and glasses. The coordinates depend on each other: the skin spans x 34
 * to 66 and y 26.5 to 65.5, and hair, cloth and beard are placed around its edge. Whoever moves
 * the face has to move these too.
 */
import { choices } from './chance';
import type { Drawing, Line, Point, Shape } from './drawing';

const GROUNDS = [
  ['#dcebf5', '#b9d6e8'],
  ['#e6efe4', '#c4dccb'],
  ['#f4e9dc', '#e6d0b8'],
  ['#ebe6f5', '#cfc5e6'],
  ['#f5e3e3', '#e6c4c4'],
  ['#e0f0ee', '#b4d9d4'],
] as const;
const SKINS = [
  ['#f0cdb0', '#dfb08d'],
  ['#e6b892', '#d19d75'],
  ['#d4a27a', '#bd875d'],
  ['#b98360', '#a06c4a'],
] as const;
const HAIR = ['#2b2320', '#3b2a22', '#4d372b', '#1f1c1f'];
const SCARVES = ['#3f5d73', '#7b5e7d', '#5f7f78', '#a8766b', '#8a8f9c', '#c9b296', '#2f3a4a'];
const COATS = ['#ffffff', '#f6f8fa', '#35546b', '#5a7a73', '#74607f', '#8c5b55', '#d9c7b0'];

/**
 * The lowest points, at 106 and 112, are below the canvas, so the coat runs off the picture
 * instead of ending in a visible edge.
 */
const SHOULDERS: readonly Point[] = [
  [14, 106],
  [18, 88],
  [34, 78.5],
  [50, 77],
  [66, 78.5],
  [82, 88],
  [86, 106],
  [50, 112],
];

const mirror = ([x, y]: Point): Point => [100 - x, y];
/**
 * Calls make twice, for the points as given and for their mirror image around x = 50: an eye at
 * 43.5 gets its partner at 56.5. Points that don't go through place would put both copies on the
 * same spot.
 */
const both = (make: (place: (point: Point) => Point) => Shape | Line) => [
  make((point) => point),
  make(mirror),
];

/**
 * The skin comes first, since it would cover the features otherwise. Both callers pass the hair
 * colour for the brows.
 */
function face(skin: string, shade: string, brows: string): (Shape | Line)[] {
  return [
    { at: [50, 46], radius: [16, 19.5], fill: skin },
    ...both((place) => ({ at: place([43.5, 45]), radius: [1.5, 1.9], fill: '#33292a' })),
    ...both((place) => ({
      along: (
        [
          [39.8, 40],
          [43.2, 38.6],
          [46.4, 39.8],
        ] as const
      ).map(place),
      stroke: brows,
      width: 1.1,
    })),
    {
      along: [
        [50.2, 46],
        [51.2, 50.5],
        [49.4, 51.2],
      ],
      stroke: shade,
      width: 1,
    },
    {
      along: [
        [44.8, 55.6],
        [50, 58.4],
        [55.2, 55.6],
      ],
      stroke: '#a9574f',
      width: 1.3,
    },
    ...both((place) => ({ at: place([39.6, 52]), radius: [2.8, 1.9], fill: '#e08a7c', opacity: 0.28 })),
  ];
}

/**
 * Starts at 58, above the chin at 65.5, so that no gap shows between them. It has to be drawn
 * before the face, which covers this upper end.
 */
const neck = (shade: string): Shape => ({
  through: [
    [43, 58],
    [43, 76],
    [50, 82],
    [57, 76],
    [57, 58],
  ],
  fill: shade,
});

/**
 * Lines are drawn open, so each rim repeats its first point to close itself. The bridge runs from
 * 48.2 to 51.8, the inner ends of the two rims.
 */
const glasses: (Shape | Line)[] = [
  ...both((place) => ({
    along: (
      [
        [38.6, 43],
        [43.5, 41.4],
        [48.2, 43.4],
        [47.4, 48],
        [43.5, 49],
        [39.4, 47.6],
        [38.6, 43],
      ] as const
    ).map(place),
    stroke: '#5b4a45',
    width: 0.8,
  })),
  {
    along: [
      [48.2, 43.6],
      [50, 43],
      [51.8, 43.6],
    ],
    stroke: '#5b4a45',
    width: 0.8,
  },
];

export function woman(seed: string): Drawing {
  const { oneOf, isTrue } = choices(`woman ${seed}`);
  const [skin, shade] = oneOf(SKINS);
  const hair = oneOf(HAIR);
  const scarf = oneOf(SCARVES);
  const coat = oneOf(COATS);
  const wearsScarf = isTrue(0.7);
  const wearsGlasses = isTrue(0.25);
  const behind: Shape = wearsScarf
    ? {
        through: [
          [29, 44],
          [35, 24],
          [50, 18.5],
          [65, 24],
          [71, 44],
          [72, 70],
          [80, 92],
          [50, 100],
          [20, 92],
          [28, 70],
        ],
        fill: scarf,
      }
    : {
        through: [
          [30, 48],
          [33, 26],
          [50, 19],
          [67, 26],
          [70, 48],
          [72, 74],
          [62, 84],
          [38, 84],
          [28, 74],
        ],
        fill: hair,
      };
  // The outlines at the forehead run along one edge and back along the other. The scarf's inner
  // edge has its top at 26.4, right where the face begins, while loose hair comes down to about 31
  // over the skin. The scarf's second shape covers the neck from 69.5 down.
  const front: (Shape | Line)[] = wearsScarf
    ? [
        {
          through: [
            [33.6, 46],
            [38, 31],
            [50, 26.4],
            [62, 31],
            [66.4, 46],
            [63, 32],
            [50, 21.5],
            [37, 32],
          ],
          fill: scarf,
        },
        {
          through: [
            [35, 54],
            [42, 66],
            [50, 69.5],
            [58, 66],
            [65, 54],
            [72, 74],
            [64, 88],
            [50, 92],
            [36, 88],
            [28, 74],
          ],
          fill: scarf,
        },
        {
          along: [
            [36, 62],
            [46, 76],
            [64, 82],
          ],
          stroke: '#00000022',
          width: 1,
        },
        {
          along: [
            [64, 60],
            [58, 72],
            [44, 84],
          ],
          stroke: '#ffffff2e',
          width: 1,
        },
      ]
    : [
        {
          through: [
            [33.4, 44],
            [36, 27],
            [50, 21],
            [64, 27],
            [66.6, 44],
            [60, 34],
            [47, 31],
            [39, 36],
          ],
          fill: hair,
        },
      ];
  // A scarf falls over the coat, so its back part follows the shoulders. Loose hair comes before
  // them, and the coat hides its ends.
  return {
    height: 100,
    ground: oneOf(GROUNDS),
    shapes: [
      ...(wearsScarf
        ? [{ through: SHOULDERS, fill: coat }, behind]
        : [behind, { through: SHOULDERS, fill: coat }]),
      neck(shade),
      ...face(skin, shade, hair),
      ...front,
      ...(wearsGlasses ? glasses : []),
    ],
  };
}

export function man(seed: string): Drawing {
  const { oneOf, isTrue } = choices(`man ${seed}`);
  const [skin, shade] = oneOf(SKINS);
  const hair = oneOf(HAIR);
  const wearsHeadcloth = isTrue(0.5);
  const wearsBeard = isTrue(0.75);
  const wearsGlasses = isTrue(0.3);
  const cloth = oneOf(['#fdfdfb', '#f7f3ee', '#f3e4e1']);
  const coat = wearsHeadcloth ? '#fbfbf9' : oneOf(COATS);
  // The beard lies over the mouth from face, so a second mouth is drawn on top, slightly lower. At
  // an opacity of 0.88 some skin shows through: in the preview, a red of 240 under hair with 43
  // becomes about 67.
  const beard: (Shape | Line)[] = [
    {
      through: [
        [34.2, 47],
        [36.4, 53.6],
        [43, 53],
        [50, 52],
        [57, 53],
        [63.6, 53.6],
        [65.8, 47],
        [64, 60],
        [57, 67.4],
        [50, 69],
        [43, 67.4],
        [36, 60],
      ],
      fill: hair,
      opacity: 0.88,
    },
    {
      along: [
        [45.4, 57],
        [50, 59],
        [54.6, 57],
      ],
      stroke: '#c97f73',
      width: 1.4,
    },
  ];
  // The dark band comes second because it lies on the cloth, from about 22.4 to 26.6 in the
  // middle, and leaves the cloth visible below it.
  const head: (Shape | Line)[] = wearsHeadcloth
    ? [
        {
          through: [
            [32.6, 42],
            [36, 27],
            [50, 21],
            [64, 27],
            [67.4, 42],
            [58, 33.6],
            [50, 32],
            [42, 33.6],
          ],
          fill: cloth,
        },
        {
          through: [
            [33, 33.4],
            [38, 25.4],
            [50, 22.4],
            [62, 25.4],
            [67, 33.4],
            [61, 29],
            [50, 26.6],
            [39, 29],
          ],
          fill: '#26262b',
        },
      ]
    : [
        {
          through: [
            [33.6, 43],
            [33, 29],
            [42, 21.4],
            [56, 20.6],
            [66, 28],
            [66.4, 43],
            [63, 34.4],
            [52, 32],
            [40, 33.6],
          ],
          fill: hair,
        },
      ];
  // The back of the headcloth is first, so that neck and coat cover its middle and lower end. Here
  // the coat also hides the lower neck, unlike in woman. The triangle with straight sides then
  // opens it again as a collar, down to y = 86 in the neck's colour.
  return {
    height: 100,
    ground: oneOf(GROUNDS),
    shapes: [
      ...(wearsHeadcloth
        ? [
            {
              through: [
                [30, 44],
                [34, 25],
                [50, 18.6],
                [66, 25],
                [70, 44],
                [74, 72],
                [70, 90],
                [30, 90],
                [26, 72],
              ] as const,
              fill: cloth,
            },
          ]
        : []),
      neck(shade),
      { through: SHOULDERS, fill: coat },
      {
        through: [
          [43, 70],
          [50, 86],
          [57, 70],
        ],
        corners: true,
        fill: shade,
      },
      ...face(skin, shade, hair),
      ...(wearsBeard ? beard : []),
      ...head,
      ...(wearsGlasses ? glasses : []),
    ],
  };
}
