/** Where a line stands: how far below its place, in points of the design canvas. The first is out of sight. */
export const places = [896, 580, 400, 160, 20] as const;

type Place = 0 | 1 | 2 | 3 | 4;
/** 0 isn't there yet, 1 is being said, 2 has been said. */
type Light = 0 | 1 | 2;

type Scene = {
  /** So many of the groups have come in. */
  groups: number;
  /** Of each group. */
  lights: Light[];
  /** Of each line. */
  places: Place[];
};

/** The group that each line belongs to. */
export const groupOf = [0, 1, 1, 2, 2, 2, 3, 3];

export const firstScene: Scene = { groups: 1, lights: [0, 0, 0, 0], places: [0, 2, 2, 3, 3, 3, 2, 2] };
export const lastScene: Scene = { groups: 4, lights: [2, 2, 2, 2], places: [4, 4, 4, 4, 4, 4, 4, 4] };

type Step = [
  at: number,
  change: { comes?: number; light?: [group: number, Light]; move?: [line: number, Place] },
];

/** What changes, in milliseconds after the message has come. */
export const steps: Step[] = [
  [550, { light: [0, 1], move: [0, 1] }],
  [1070, { light: [0, 2] }],
  [1450, { move: [0, 2] }],
  [2290, { comes: 2 }],
  [2340, { light: [1, 1] }],
  [3090, { move: [0, 3] }],
  [3140, { light: [1, 2] }],
  [3230, { move: [1, 3] }],
  [3300, { move: [2, 3] }],
  [4170, { comes: 3 }],
  [4220, { light: [2, 1] }],
  [4970, { move: [0, 4] }],
  [5020, { light: [2, 2] }],
  [5110, { move: [1, 4] }],
  [5180, { move: [2, 4] }],
  [5320, { move: [3, 4] }],
  [5390, { move: [4, 4] }],
  [5460, { move: [5, 4] }],
  [5530, { comes: 4, move: [6, 4] }],
  [5580, { light: [3, 1] }],
  [5600, { move: [7, 4] }],
  [6450, { light: [3, 2] }],
];

const replaced = <Value>(list: Value[], [at, value]: [number, Value]) =>
  list.map((old, index) => (index === at ? value : old));

export const after = (scene: Scene, [, { comes, light, move }]: Step): Scene => ({
  groups: comes ?? scene.groups,
  lights: light ? replaced(scene.lights, light) : scene.lights,
  places: move ? replaced(scene.places, move) : scene.places,
});
