/** Draws what stands on the phone's screen, good enough to judge it. Photos are grey. */
const { writeFileSync } = require('node:fs');
const { isDrawing, isField, isText, isWindow } = require('../layout/kinds');
const { placeOf, wayTo } = require('../layout/places');
const { drawIcon } = require('./icons');
const { colour, tag } = require('./marks');
const { drawLine } = require('./words');

const SIDES = ['Top', 'Right', 'Bottom', 'Left'];
const CORNERS = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];
const PHOTO = /Image|Video|WebView|PDF|Camera|Agora|Surface/i;
const GREY = 'rgba(120,130,160,.3)';

/** A rectangle with a radius for each corner. */
function outline({ width, height }, props, inner = 0) {
  const radii = CORNERS.map((corner, at) => {
    // Android's gradients get their corners in a list, each of them twice.
    const given = props.borderRadii?.[at * 2] ?? props[`border${corner}Radius`] ?? props.borderRadius ?? 0;
    const radius = String(given).endsWith('%') ? (parseFloat(given) / 100) * width : Number(given);
    return Math.max(0, Math.min(radius || 0, width / 2, height / 2) - inner);
  });
  const [a, b, c, d] = radii;
  const [left, top, right, bottom] = [inner, inner, width - inner, height - inner];
  const turn = (radius, x, y) => `A${radius} ${radius} 0 0 1 ${x} ${y}`;
  return [
    `M${left + a} ${top}H${right - b}${turn(b, right, top + b)}V${bottom - c}${turn(c, right - c, bottom)}`,
    `H${left + d}${turn(d, left, bottom - d)}V${top + a}${turn(a, left + a, top)}Z`,
  ].join('');
}

const borderOf = (props, side) => props[`border${side}Width`] ?? props.borderWidth ?? 0;

function borders(frame, props) {
  const widths = SIDES.map((side) => borderOf(props, side));
  const colours = SIDES.map((side) => colour(props[`border${side}Color`] ?? props.borderColor) ?? 'black');
  if (!Math.max(...widths)) return '';
  const dashes = props.borderStyle === 'dashed' ? '4 3' : undefined;
  if (widths.every((width) => width === widths[0])) {
    const looks = { fill: 'none', stroke: colours[0], 'stroke-width': widths[0], 'stroke-dasharray': dashes };
    return tag('path', { d: outline(frame, props, widths[0] / 2), ...looks });
  }
  const { width, height } = frame;
  const lines = [`M0 0H${width}`, `M${width} 0V${height}`, `M0 ${height}H${width}`, `M0 0V${height}`];
  return lines
    .map((d, at) => widths[at] && tag('path', { d, stroke: colours[at], 'stroke-width': widths[at] * 2 }))
    .filter(Boolean)
    .join('');
}

/** The contents of a view begin behind its borders and its padding. */
function roomIn({ engine, frame }) {
  const [left, top, right, bottom] = [0, 1, 2, 3].map(
    (edge) => engine.getComputedPadding(edge) + engine.getComputedBorder(edge),
  );
  return { x: left, y: top, width: frame.width - left - right, height: frame.height - top - bottom };
}

/** What two boxes have in common, if that is anything. */
function overlap(one, other) {
  const [x, y] = [Math.max(one.x, other.x), Math.max(one.y, other.y)];
  const width = Math.min(one.x + one.width, other.x + other.width) - x;
  const height = Math.min(one.y + one.height, other.y + other.height) - y;
  return width > 0.1 && height > 0.1 ? { x, y, width, height } : undefined;
}

exports.drawScreen = (phone, file) => {
  const { Resvg } = require('@resvg/resvg-js');
  const { screen, insets, layout } = phone;
  const { isPutAside, layersIn } = layout.stacking;
  const clips = [];

  function words(entry) {
    const { node, props, frame } = entry;
    const room = roomIn(entry);
    const { parts, mostLines } = layout.wordsIn(entry);
    const found = layout.words.breakUp(parts, room.width + 0.5, mostLines);
    const isInMiddle = isField(node) && props.textAlignVertical !== 'top' && !props.multiline;
    let y = isInMiddle ? (frame.height - found.height) / 2 : room.y;
    return found.lines
      .map((one, at) => {
        y += one.height;
        const isCut = found.isCut && at === found.lines.length - 1;
        return drawLine(layout.fonts, one, y - one.height / 2, room, props.textAlign, isCut);
      })
      .join('');
  }

  function view(entry, within, outer) {
    const { node, props, frame } = entry;
    if (isPutAside(entry) || props.opacity === 0) return '';
    const transform = isWindow(node) ? undefined : `matrix(${wayTo(entry, outer).join(' ')})`;
    const looks = { transform, opacity: props.opacity };
    const place = placeOf(entry);
    const part = overlap(within, place);
    const isWhole = part && part.width > place.width - 0.1 && part.height > place.height - 0.1;
    if (isDrawing(node)) {
      return part
        ? tag('g', isWhole ? looks : { transform }, drawIcon(node, frame, `i${node.tag}-`, isWhole))
        : '';
    }
    const shape = outline(frame, props);
    const parts = part ? ownMarks(entry, shape, isWhole) : [];
    const isClipped = /hidden|scroll/.test(props.overflow);
    const seen = isClipped ? part : within;
    let inner = '';
    for (const child of layersIn(entry)) {
      if (seen && !isWindow(child.node)) inner += view(child, seen, entry);
    }
    if (inner && isClipped) {
      const id = `c${clips.length}`;
      clips.push(tag('clipPath', { id }, tag('path', { d: shape })));
      parts.push(tag('g', { 'clip-path': `url(#${id})` }, inner));
    } else parts.push(inner);
    const all = parts.filter(Boolean).join('');
    return all && tag('g', looks, all);
  }

  /** What a view draws itself, below all that stands in it. */
  function ownMarks(entry, shape, isWhole) {
    const { node, props, frame } = entry;
    let ground = colour(props.backgroundColor);
    if (PHOTO.test(node.viewName)) ground = GREY;
    if (/LinearGradient/.test(node.viewName)) ground = colour(props.colors?.[0]);
    const marks = [ground && tag('path', { d: shape, fill: ground }), borders(frame, props)];
    if (!isText(node) && !isField(node)) return marks;
    // The words may be in the part that can't be seen. The picture's engine breaks off at an empty layer.
    if (!isWhole) marks.push(tag('path', { d: shape, fill: 'rgba(0,0,0,.01)' }));
    return [...marks, words(entry)];
  }

  const everywhere = { x: 0, y: 0, ...screen };
  let body = layersIn(layout.top)
    .map((entry) => view(entry, everywhere))
    .join('');
  for (const window of layout.stacking.windows()) body += view(window, everywhere);
  const { width, height } = screen;
  const edges = [[0, insets.top], [height - insets.bottom, insets.bottom]] // prettier-ignore
    .map(([y, high]) => tag('rect', { y, width, height: high, fill: 'rgba(0,0,0,.07)' }));
  const ground = tag('rect', { width, height, fill: 'white' });
  const svg = tag(
    'svg',
    { xmlns: 'http://www.w3.org/2000/svg', width, height },
    [tag('defs', {}, clips.join('')), ground, body, ...edges].join(''),
  );
  const font = { fontFiles: layout.fonts.files(), loadSystemFonts: false, defaultFontFamily: 'Figtree' };
  const image = new Resvg(svg, { font, fitTo: { mode: 'zoom', value: 2 } }).render();
  writeFileSync(file, image.asPng());
};
