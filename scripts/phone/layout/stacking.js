/** Which views a phone has, and which of them lies over which: React Native leaves out those that nothing needs. */

const TOUCHES = /^on(Click|Pointer|Touch|Responder|MoveShould|StartShould)/;
const LOOKS = /^(backgroundColor|border\w*Width|boxShadow|outlineWidth|testID)$/;
const isSet = (value) => value !== undefined && value !== 'auto';

/** Whether the phone has a view of its own for this, in which its contents stand: `ViewShadowNode.cpp` decides. */
const holdsContents = ({ node, props }) =>
  !/^(RCT)?View$/.test(node.viewName) ||
  props.collapsable === false ||
  props.display === 'none' ||
  Boolean(props.accessible || props.nativeID || props.elevation || props.shadowColor) ||
  Boolean(props.accessibilityElementsHidden || props.accessibilityViewIsModal || props.transform?.length) ||
  isSet(props.importantForAccessibility) ||
  isSet(props.zIndex) ||
  (props.opacity ?? 1) !== 1 ||
  /hidden|scroll/.test(props.overflow) ||
  /^(none|box-only)$/.test(props.pointerEvents) ||
  Object.keys(props).some((name) => TOUCHES.test(name));

/** Some views are only drawn, and what stands in them is put beside them. */
const isDrawn = ({ props }, isAndroid) =>
  (isAndroid && props.focusable) || Object.keys(props).some((name) => LOOKS.test(name) && props[name]);

const putIn = (view, isAndroid) =>
  view.children.flatMap((child) => {
    if (holdsContents(child)) return [child];
    return [...(isDrawn(child, isAndroid) ? [child] : []), ...putIn(child, isAndroid)];
  });

/** The views that the phone has within this one, from the lowest to the one that lies over all others. */
const layersIn = (view, isAndroid) =>
  view.node && !holdsContents(view)
    ? []
    : putIn(view, isAndroid).toSorted((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));

module.exports = { holdsContents, isDrawn, layersIn };
