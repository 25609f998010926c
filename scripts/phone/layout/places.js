/** Where views stand on the screen, with everything that is scrolled, turned, mirrored or moved. */
const { isPager, isWindow } = require('./kinds');

const STILL = [1, 0, 0, 1, 0, 0];

/** Both as in a style of the browser: `matrix(a, b, c, d, e, f)`. */
const times = ([a, b, c, d, e, f], [g, h, i, j, k, l]) => [
  a * g + c * h,
  b * g + d * h,
  a * i + c * j,
  b * i + d * j,
  a * k + c * l + e,
  b * k + d * l + f,
];

const angle = (value) => parseFloat(value) * (String(value).endsWith('deg') ? Math.PI / 180 : 1);
const part = (value, whole) =>
  String(value).endsWith('%') ? (parseFloat(value) / 100) * whole : Number(value);

function stepOf([name, value], { width, height }) {
  if (name === 'translateX') return [1, 0, 0, 1, part(value, width), 0];
  if (name === 'translateY') return [1, 0, 0, 1, 0, part(value, height)];
  if (name === 'translate') return [1, 0, 0, 1, part(value[0], width), part(value[1], height)];
  if (name === 'scale') return [value, 0, 0, value, 0, 0];
  if (name === 'scaleX') return [value, 0, 0, 1, 0, 0];
  if (name === 'scaleY') return [1, 0, 0, value, 0, 0];
  if (name === 'rotate' || name === 'rotateZ') {
    const [cos, sin] = [Math.cos(angle(value)), Math.sin(angle(value))];
    return [cos, sin, -sin, cos, 0, 0];
  }
  // Seen from the front, half a turn about an upright line mirrors a view.
  if (name === 'rotateY') return [Math.cos(angle(value)), 0, 0, 1, 0, 0];
  if (name === 'rotateX') return [1, 0, 0, Math.cos(angle(value)), 0, 0];
  if (name === 'matrix') {
    const [a, b, c, d, e, f] = value.length === 16 ? [0, 1, 4, 5, 12, 13].map((at) => value[at]) : [0, 1, 3, 4, 6, 7].map((at) => value[at]); // prettier-ignore
    return [a, b, c, d, e, f];
  }
  return STILL;
}

/** What `transform` does to a view, around its middle or where else the app says. */
function turnOf({ props, frame }) {
  if (!Array.isArray(props.transform) || !props.transform.length) return undefined;
  const [across, down] = Array.from(props.transformOrigin ?? ['50%', '50%']);
  const [x, y] = [part(across, frame.width), part(down, frame.height)];
  const steps = props.transform.flatMap((step) => Object.entries(step)).map((step) => stepOf(step, frame));
  return [[1, 0, 0, 1, x, y], ...steps, [1, 0, 0, 1, -x, -y]].reduce(times);
}

/** How far the contents of a view are scrolled, or which of its pages lies in front. */
function scrolledBy(entry, child) {
  if (isPager(entry.node)) {
    const page = entry.page ?? entry.props.initialPage ?? 0;
    return { x: (page - entry.children.indexOf(child)) * entry.frame.width, y: 0 };
  }
  return entry.scrolled ?? { x: 0, y: 0 };
}

/** From a view's own points to those of its parent. */
function stepInto(entry) {
  const { x, y } = entry.frame;
  const scrolled = entry.parent ? scrolledBy(entry.parent, entry) : { x: 0, y: 0 };
  const place = [1, 0, 0, 1, x - scrolled.x, y - scrolled.y];
  const turn = turnOf(entry);
  return turn ? times(place, turn) : place;
}

/** From a view's own points to those of the screen, or of `outer`. */
function wayTo(entry, outer) {
  if (entry === outer || !entry.node || isWindow(entry.node)) return STILL;
  return times(wayTo(entry.parent, outer), stepInto(entry));
}

/** The upright box that holds another one at the end of a way. */
function boxIn([a, b, c, d, e, f], { x = 0, y = 0, width, height }) {
  return {
    x: a * x + c * y + e + Math.min(0, a * width) + Math.min(0, c * height),
    y: b * x + d * y + f + Math.min(0, b * width) + Math.min(0, d * height),
    width: Math.abs(a * width) + Math.abs(c * height),
    height: Math.abs(b * width) + Math.abs(d * height),
  };
}

/** Whether two boxes stand in one place, but for what the layout engine loses in its sums. */
const isSamePlace = (one, other) =>
  ['x', 'y', 'width', 'height'].every((name) => Math.abs(one[name] - other[name]) <= 0.01);

const sizeOf = ({ frame: { width, height } }) => ({ width, height });
const placeOf = (entry) => boxIn(wayTo(entry), sizeOf(entry));

/** The places of a view and of all within it, which is quicker than asking for each. */
function placesIn(entry, way = wayTo(entry), places = new Map()) {
  places.set(entry, boxIn(way, sizeOf(entry)));
  for (const child of entry.children) {
    placesIn(child, isWindow(child.node) ? STILL : times(way, stepInto(child)), places);
  }
  return places;
}

/** Where a view stands in one around it by the layout alone, without what scrolls, turns or moves it. */
function frameIn(outer, { frame, parent }) {
  if (parent === outer) return frame;
  const { x, y } = frameIn(outer, parent);
  return { ...frame, x: x + frame.x, y: y + frame.y };
}

/** What two boxes fill together. */
function around(one, other) {
  const [x, y] = [Math.min(one.x, other.x), Math.min(one.y, other.y)];
  const right = Math.max(one.x + one.width, other.x + other.width);
  const bottom = Math.max(one.y + one.height, other.y + other.height);
  return { x, y, width: right - x, height: bottom - y };
}

/** How far around a view the app wants its touches to count. */
function withSlop({ hitSlop }, { x, y, width, height }) {
  if (!hitSlop) return { x, y, width, height };
  const [left, top, right, bottom] = ['left', 'top', 'right', 'bottom'].map((side) =>
    typeof hitSlop === 'number' ? hitSlop : (hitSlop[side] ?? 0),
  );
  return { x: x - left, y: y - top, width: width + left + right, height: height + top + bottom };
}

/** Whether a view stands in another one, or is it. */
const standsIn = (entry, outer) => Boolean(entry) && (entry === outer || standsIn(entry.parent, outer));

/** Whether a view cuts off what stands in it. */
const clips = ({ props }) => /hidden|scroll/.test(props.overflow);

/**
 * How far the contents of a view reach, in its own points, as `getContentBounds` in `YogaLayoutableShadowNode.cpp` sums
 * it up for `overflowInset`. A phone does so when it lays the view out, and an animation lays nothing out: so where one
 * has moved something doesn't count.
 */
function reachOf(entry, known = new Map()) {
  if (known.has(entry)) return known.get(entry);
  let reach = { x: 0, y: 0, ...sizeOf(entry) };
  for (const child of clips(entry) ? [] : entry.children) {
    if (child.props.display === 'none' || isWindow(child.node)) continue;
    const { x, y } = child.frame;
    const place = [1, 0, 0, 1, x, y];
    const turn = turnOf({ props: child.node.props, frame: child.frame });
    const own = around(reachOf(child, known), withSlop(child.props, { x: 0, y: 0, ...sizeOf(child) }));
    reach = around(reach, boxIn(place, own));
    if (turn) reach = around(reach, boxIn(times(place, turn), own));
  }
  known.set(entry, reach);
  return reach;
}

module.exports = {
  around,
  boxIn,
  clips,
  frameIn,
  isSamePlace,
  placeOf,
  placesIn,
  reachOf,
  standsIn,
  wayTo,
  withSlop,
};
