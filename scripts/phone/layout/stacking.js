/** Which views a phone has, and which of them lies over which: React Native leaves out those that nothing needs. */
const { isScreen, isScroller, isWindow } = require('./kinds');
const { frameIn, standsIn } = require('./places');

const TOUCHES = /^on(Click|Pointer|Touch|Responder|MoveShould|StartShould)/;
const LOOKS = /^(backgroundColor|border\w*Width|boxShadow|outlineWidth|testID)$/;
const isSet = (value) => value !== undefined && value !== 'auto';

/** Whether a view hears of touches. */
const hears = ({ props }) => Object.keys(props).some((name) => TOUCHES.test(name));

/** Whether the phone has put a view aside with all that stands in it. */
const isPutAside = ({ node, props }) =>
  props.display === 'none' ||
  (isScreen(node) && props.activityState === 0) ||
  (isWindow(node) && node.props.visible === false);

/** The part of its contents that a view shows, in its own points. */
function windowOf({ parent, frame: { x, y, width, height } }) {
  if (!isScroller(parent.node)) return { x: 0, y: 0, width, height };
  const { scrolled = { x: 0, y: 0 }, frame: room } = parent;
  return { x: scrolled.x - x, y: scrolled.y - y, width: room.width, height: room.height };
}

const meet = (one, other) =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height;

exports.createStacking = (isAndroid) => {
  /** Whether the phone has a view of its own for this, in which its contents stand: `ViewShadowNode.cpp` decides. */
  const holdsContents = (view) => {
    const { node, props } = view;
    if (!/^(RCT)?View$/.test(node.viewName)) return true;
    if (props.display === 'contents') return false;
    return (
      props.collapsable === false ||
      props.display === 'none' ||
      Boolean(props.accessible || props.nativeID || props.shadowColor || props.removeClippedSubviews) ||
      Boolean(isAndroid && props.elevation) ||
      Boolean(
        props.accessibilityElementsHidden || props.accessibilityViewIsModal || props.transform?.length,
      ) ||
      isSet(props.importantForAccessibility) ||
      isSet(props.zIndex) ||
      (props.opacity ?? 1) !== 1 ||
      /hidden|scroll/.test(props.overflow) ||
      /^(none|box-only)$/.test(props.pointerEvents) ||
      hears(view)
    );
  };

  /** Some views are only drawn, and what stands in them is put beside them. */
  const isDrawn = ({ props }) =>
    (isAndroid && props.focusable) || Object.keys(props).some((name) => LOOKS.test(name) && props[name]);

  const putIn = (view) =>
    view.children.flatMap((child) => {
      if (holdsContents(child)) return [child];
      return [...(isDrawn(child) ? [child] : []), ...putIn(child)];
    });

  /**
   * Whether Android has taken a view out of its list, since it has left the window: `updateSubviewClipStatus` in
   * `ReactViewGroup.kt`. That goes by the frame alone, so what an animation holds in sight vanishes as well.
   */
  const isTakenOut = (view, child) =>
    isAndroid && view.props.removeClippedSubviews && !meet(windowOf(view), frameIn(view, child));

  /** The views that the phone has within this one, from the lowest to the one that lies over all others. */
  const layersIn = (view) =>
    view.node && !holdsContents(view)
      ? []
      : putIn(view)
          .filter((child) => !isTakenOut(view, child))
          .toSorted((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));

  const windows = new Set();
  const isOverAll = ({ node }) => node.viewName.endsWith('Overlay');

  /**
   * Notices windows that open or go when a view has new looks. `wasAside` is missing if the app has said something about a
   * window itself. `ReactModalHostView.kt` closes one for good when its screen is put aside, but opens one there. iPhones
   * leave it open (`RCTModalHostViewComponentView.mm`).
   */
  function note(view, wasAside) {
    const isAside = isPutAside(view);
    const goes = (one) => (isAndroid ? standsIn(one, view) : one === view);
    if (isAside && !wasAside) windows.forEach((one) => goes(one) && windows.delete(one));
    else if (isWindow(view.node) && !isAside && wasAside !== false) windows.add(view);
  }
  return {
    hears,
    holdsContents,
    isDrawn,
    isPutAside,
    layersIn,
    takenOut: (view) =>
      view.props.removeClippedSubviews ? putIn(view).filter((child) => isTakenOut(view, child)) : [],
    note,
    forget: (view) => windows.delete(view),
    /** The windows over the app, the latest one in front. An iPhone has a layer above all of them. */
    windows: () => [...windows].toSorted((one, other) => isOverAll(one) - isOverAll(other)),
  };
};
