/**
 * Turns one description of a picture into two outputs: toSvg writes it as SVG text, and toPixels
 * samples it as a small grid of colours. Both start with the background and go through the shapes
 * in their order. For the SVG, element picks a tag by the field that a shape has, and curve joins
 * points with the bends from segments. The pixels take a simpler way: they skip each Line, and a
 * smooth outline is tested as if its sides were straight.
 */
export type Point = readonly [x: number, y: number];

/** Shapes on a canvas that is 100 wide. Later ones lie over earlier ones. */
export type Shape = { fill: string; opacity?: number } & (
  | { at: Point; radius: Point }
  /** A closed line through these points, either round or with corners. */
  | { through: readonly Point[]; corners?: boolean }
);
/** Thin lines, which are left out of the blurred preview. */
export type Line = { stroke: string; width: number; along: readonly Point[] };

export type Drawing = {
  height: number;
  /** The colours of the background, from top to bottom. */
  ground: readonly [top: string, bottom: string];
  shapes: readonly (Shape | Line)[];
};

type Segment = { from: Point; a: Point; b: Point; to: Point };

/** The pieces of a smooth line through points, each with the two handles that bend it. */
function segments(points: readonly Point[], closed: boolean): Segment[] {
  const count = points.length;
  // A closed outline wraps around, so -1 is the last point. An open line stops at its ends, so its
  // first and last points stand in for their missing neighbours.
  const point = (index: number) =>
    points[closed ? (index + count) % count : Math.min(Math.max(index, 0), count - 1)]!;
  return points.slice(closed ? 0 : 1).map((_, place) => {
    const index = closed ? place : place;
    const [before, from, to, after] = [-1, 0, 1, 2].map((step) => point(index + step)) as [
      Point,
      Point,
      Point,
      Point,
    ];
    // A handle is a sixth of the step between the points on either side of its own. For the open
    // line [34, 58], [50, 72], [66, 58], the first piece gets a = [36.7, 60.3] and b = [44.7, 72].
    // That is level at the middle point, where the next piece goes on without a kink.
    return {
      from,
      a: [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6],
      b: [to[0] - (after[0] - from[0]) / 6, to[1] - (after[1] - from[1]) / 6],
      to,
    };
  });
}

const write = (...points: Point[]) => points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join(' ');

function curve(points: readonly Point[], closed: boolean) {
  const bends = segments(points, closed).map(({ a, b, to }) => `C${write(a, b, to)}`);
  return `M${write(points[0]!)}${bends.join('')}${closed ? 'Z' : ''}`;
}

function element(shape: Shape | Line) {
  if ('along' in shape) {
    const { stroke, width, along } = shape;
    return `<path d="${curve(along, false)}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round"/>`;
  }
  const paint = `fill="${shape.fill}"${shape.opacity ? ` opacity="${shape.opacity}"` : ''}`;
  if ('at' in shape) {
    const { at, radius } = shape;
    return `<ellipse cx="${at[0]}" cy="${at[1]}" rx="${radius[0]}" ry="${radius[1]}" ${paint}/>`;
  }
  const path = shape.corners ? `M${write(...shape.through)}Z` : curve(shape.through, true);
  return `<path d="${path}" ${paint}/>`;
}

export function toSvg({ height, ground, shapes }: Drawing) {
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 ${height}" width="800" height="${height * 8}">`,
    `<defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="${ground[0]}"/><stop offset="1" stop-color="${ground[1]}"/></linearGradient></defs>`,
    `<rect width="100" height="${height}" fill="url(#g)"/>`,
    ...shapes.map(element),
    '</svg>',
  ].join('');
}

export type Colour = readonly [red: number, green: number, blue: number];

/**
 * Needs six digits after the "#": "#dcebf5" gives [220, 235, 245].
 */
const colour = (hex: string): Colour => [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16)) as never;
const mix = (a: Colour, b: Colour, share: number) =>
  a.map((part, index) => part + (b[index]! - part) * share) as unknown as Colour;

function isInside(outline: readonly Point[], x: number, y: number) {
  let inside = false;
  for (const [index, [ax, ay]] of outline.entries()) {
    const [bx, by] = outline.at(index - 1)!;
    // Counts the sides to the right of the point; an odd number means inside. A level side fails
    // the first test, so the division never has a zero below it.
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside;
  }
  return inside;
}

const covers = (shape: Shape, x: number, y: number) =>
  'at' in shape
    ? ((x - shape.at[0]) / shape.radius[0]) ** 2 + ((y - shape.at[1]) / shape.radius[1]) ** 2 <= 1
    : isInside(shape.through, x, y);

/** The picture with few pixels, row by row, for the blurred preview. */
export function toPixels({ height, ground, shapes }: Drawing, size: number): Colour[] {
  const [top, bottom] = ground.map(colour) as [Colour, Colour];
  const areas = shapes.filter((shape) => 'fill' in shape);
  return Array.from({ length: size * size }, (_, index) => {
    // Half a pixel is added to sample its middle. With size 24 and height 62, index 25 is column 1
    // of row 1, at x = 6.25 and y = 3.875.
    const x = ((index % size) + 0.5) * (100 / size);
    const y = (Math.floor(index / size) + 0.5) * (height / size);
    return areas.reduce(
      (under, shape) => (covers(shape, x, y) ? mix(under, colour(shape.fill), shape.opacity ?? 1) : under),
      mix(top, bottom, y / height),
    );
  });
}
