/** Icons, as the app hands them to the phone: shapes within a frame of their own. */
const { colour, tag } = require('./marks');

const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];

const SHAPES = {
  RNSVGPath: ['path', ['d']],
  RNSVGCircle: ['circle', ['cx', 'cy', 'r']],
  RNSVGEllipse: ['ellipse', ['cx', 'cy', 'rx', 'ry']],
  RNSVGRect: ['rect', ['x', 'y', 'width', 'height', 'rx', 'ry']],
  RNSVGLine: ['line', ['x1', 'y1', 'x2', 'y2']],
  RNSVGGroup: ['g', []],
  RNSVGDefs: ['defs', []],
  RNSVGClipPath: ['clipPath', ['name']],
  RNSVGMask: ['mask', ['name']],
  RNSVGLinearGradient: ['linearGradient', ['x1', 'y1', 'x2', 'y2', 'name']],
  RNSVGRadialGradient: ['radialGradient', ['cx', 'cy', 'r', 'fx', 'fy', 'name']],
};

function stopsOf(gradient = []) {
  const stops = [];
  for (let at = 0; at < gradient.length; at += 2) {
    stops.push(tag('stop', { offset: gradient[at], 'stop-color': colour(gradient[at + 1]) }));
  }
  return stops.join('');
}

/**
 * Draws one icon. `prefix` keeps its names apart from those of other icons. The picture's engine breaks off
 * at layers outside the picture, so an icon that isn't whole on the screen is drawn without any.
 */
exports.drawIcon = ({ props: frame, children }, { width, height }, prefix, isWhole) => {
  const current = colour(frame.color ?? frame.tintColor) ?? 'black';
  const paint = (given) => {
    if (given === undefined) return undefined;
    if (given === null) return 'none';
    if (typeof given !== 'object') return colour(given);
    if (given.type === 1) return `url(#${prefix}${given.brushRef})`;
    return given.type === 2 ? current : (colour(given.payload) ?? 'none');
  };
  const shape = (node) => {
    const [name, own] = SHAPES[node.viewName] ?? [];
    if (!name) return '';
    const { props } = node;
    const isSet = (one) => Array.from(props.propList ?? []).includes(one);
    const looks = Object.fromEntries(own.map((one) => [one === 'name' ? 'id' : one, props[one]]));
    if (looks.id) looks.id = prefix + looks.id;
    if (isSet('fill')) looks.fill = paint(props.fill ?? null);
    if (isSet('stroke')) looks.stroke = paint(props.stroke ?? null);
    if (isSet('strokeWidth')) looks['stroke-width'] = props.strokeWidth;
    if (isSet('strokeLinecap')) looks['stroke-linecap'] = CAPS[props.strokeLinecap];
    if (isSet('strokeLinejoin')) looks['stroke-linejoin'] = JOINS[props.strokeLinejoin];
    if (isSet('strokeDasharray') && props.strokeDasharray)
      looks['stroke-dasharray'] = Array.from(props.strokeDasharray).join(' ');
    if (isSet('fillOpacity')) looks['fill-opacity'] = props.fillOpacity;
    if (isSet('strokeOpacity')) looks['stroke-opacity'] = props.strokeOpacity;
    if (isSet('fillRule') && props.fillRule === 0) looks['fill-rule'] = 'evenodd';
    if (isWhole) {
      looks.opacity = props.opacity;
      looks['clip-path'] = props.clipPath && `url(#${prefix}${props.clipPath})`;
      looks.mask = props.mask && `url(#${prefix}${props.mask})`;
    }
    if (props.matrix) looks.transform = `matrix(${Array.from(props.matrix).join(' ')})`;
    if (/Gradient/.test(name)) {
      looks.gradientUnits = props.gradientUnits === 1 ? 'userSpaceOnUse' : undefined;
      looks.gradientTransform =
        props.gradientTransform && `matrix(${Array.from(props.gradientTransform).join(' ')})`;
      return tag(name, looks, stopsOf(props.gradient));
    }
    return tag(name, looks, node.children.map(shape).join(''));
  };
  const { minX = 0, minY = 0, vbWidth = width, vbHeight = height, align, meetOrSlice } = frame;
  const [across, down] = [width / vbWidth, height / vbHeight];
  const both = meetOrSlice === 1 ? Math.max(across, down) : Math.min(across, down);
  const [x, y] = align === 'none' ? [across, down] : [both, both];
  const middle = `translate(${(width - vbWidth * x) / 2} ${(height - vbHeight * y) / 2})`;
  const transform = `${middle} scale(${x} ${y}) translate(${-minX} ${-minY})`;
  return tag('g', { transform }, children.map(shape).join(''));
};
