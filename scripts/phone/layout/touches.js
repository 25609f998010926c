/** Which view takes a touch. Some let it through to what lies below them. */
const { isWindow } = require('./kinds');
const { placeOf } = require('./places');
const { layersIn } = require('./stacking');

const takes = ({ props }) => !['none', 'box-none'].includes(props.pointerEvents);
const letsChildrenTake = ({ props }) => !['none', 'box-only'].includes(props.pointerEvents);

const isWithin = ({ x, y, width, height }, at) =>
  at.x >= x && at.x <= x + width && at.y >= y && at.y <= y + height;

function viewAt(entry, at) {
  if (entry.props.display === 'none') return undefined;
  const isHit = isWithin(placeOf(entry), at);
  if (!isHit && /hidden|scroll/.test(entry.props.overflow)) return undefined;
  if (letsChildrenTake(entry)) {
    for (const child of layersIn(entry).toReversed()) {
      const found = viewAt(child, at);
      if (found) return found;
    }
  }
  return isHit && entry.node && takes(entry) && !isWindow(entry.node) ? entry : undefined;
}

/** Whether a finger goes through a view. */
function letsThrough(entry) {
  let around = entry;
  while (around.node && (around === entry ? takes(around) : letsChildrenTake(around))) around = around.parent;
  return Boolean(around.node);
}

/** The view that a finger reaches in the middle of this one. */
function touchedAt(entry) {
  let whole = entry;
  while (whole.node && !isWindow(whole.node)) whole = whole.parent;
  const { x, y, width, height } = placeOf(entry);
  return viewAt(whole, { x: x + width / 2, y: y + height / 2 });
}

module.exports = { letsThrough, touchedAt };
