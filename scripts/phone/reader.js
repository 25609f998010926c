/**
 * What a screen reader finds on the phone, and what it says. React Native leaves out views that nothing needs, with
 * the name that the app gave them, and Android's reader goes by other rules than the one of iPhones.
 */
const { isField, isScreen, isText, isWindow } = require('./layout/kinds');

const TOUCHES = /^on(Click|Pointer|Touch|Responder|MoveShould|StartShould)/;
const LOOKS = /^(backgroundColor|border\w*Width|boxShadow|outlineWidth|testID)$/;
const BUTTON = /^(image|toggle)?button$/;
const isSet = (value) => value !== undefined && value !== 'auto';

/** Whether the phone has a view of its own for this, in which its contents stand: `ViewShadowNode.cpp` decides. */
const holdsContents = ({ node, props }) =>
  !/^(RCT)?View$/.test(node.viewName) ||
  props.collapsable === false ||
  Boolean(props.accessible || props.nativeID || props.elevation || props.shadowColor) ||
  Boolean(props.accessibilityElementsHidden || props.accessibilityViewIsModal || props.transform?.length) ||
  isSet(props.importantForAccessibility) ||
  isSet(props.zIndex) ||
  (props.opacity ?? 1) !== 1 ||
  /hidden|scroll/.test(props.overflow) ||
  /none|box-only/.test(props.pointerEvents) ||
  Object.keys(props).some((name) => TOUCHES.test(name));

const textOf = ({ props, children }) => props.text ?? children.map(textOf).join('');

exports.createReader = ({ isAndroid, layout }) => {
  const said = [];

  const isSilent = ({ node, props }) =>
    props.display === 'none' ||
    props.opacity === 0 ||
    (isScreen(node) && props.activityState === 0) ||
    (isAndroid
      ? props.importantForAccessibility === 'no-hide-descendants'
      : props.accessibilityElementsHidden === true);

  /** Some views are only drawn, and what stands in them is put beside them. */
  const isDrawn = ({ props }) =>
    (isAndroid && props.focusable) || Object.keys(props).some((name) => LOOKS.test(name) && props[name]);

  const putIn = (view) =>
    view.children.flatMap((child) => {
      if (isWindow(child.node)) return [];
      if (holdsContents(child)) return [child];
      return [...(isDrawn(child) ? [child] : []), ...putIn(child)];
    });
  /** The views that the phone has within this one, from the lowest to the one that lies over all others. */
  const contentsOf = (view) =>
    view.node && !holdsContents(view)
      ? []
      : putIn(view).toSorted((one, other) => (one.props.zIndex ?? 0) - (other.props.zIndex ?? 0));

  /** Those that the reader doesn't pass over. */
  function partsOf(view) {
    const parts = contentsOf(view).filter((part) => !isSilent(part));
    const modal = isAndroid ? undefined : parts.findLast(({ props }) => props.accessibilityViewIsModal);
    return modal ? [modal] : parts;
  }

  /** Whether the reader stops here and reads what stands within in one go. */
  function isElement({ node, props }) {
    if (isField(node) || node.viewName.endsWith('Switch')) return true;
    if (props.accessible || !isAndroid) return Boolean(props.accessible);
    const isButton = node.viewName === 'RNGestureHandlerButton' || BUTTON.test(props.accessibilityRole);
    return isButton || Boolean(props.focusable);
  }

  function nameOf(view) {
    const { node, props } = view;
    if (props.accessibilityLabel) return props.accessibilityLabel;
    if (isText(node)) return textOf(node).trim();
    if (isField(node)) return props.placeholder ?? '';
    // Android reads a button within another one apart from it.
    const parts = partsOf(view).filter((part) => !isAndroid || !isElement(part));
    return parts.map(nameOf).filter(Boolean).join(', ');
  }

  /** Everything on which the reader stops. */
  function* elementsIn(view, isWithin = false) {
    for (const part of partsOf(view)) {
      const isOne = isElement(part);
      const inner = isOne && !isAndroid ? [] : [...elementsIn(part, isWithin || isOne)];
      // Android reads words by themselves if nothing around them does, and passes over the mere frame of a button.
      const isRead = isAndroid && !isWithin && (isText(part.node) || part.props.accessibilityLabel);
      const isFrame = inner.length > 0 && !nameOf(part);
      if ((isOne && !isFrame) || isRead) yield part;
      yield* inner;
    }
  }

  return {
    said,
    /** Whether a view or one around it is passed over, such as a page that isn't in view. */
    passesOver(tag) {
      let view = layout.find(tag);
      while (view?.node && !isSilent(view)) view = view.parent;
      return Boolean(view?.node);
    },
    say: (text) => void said.push(text),
    /** The app leads the reader to a view. One that the phone has left out can't be found. */
    goTo(tag) {
      const view = layout.find(tag);
      if (!view || !(holdsContents(view) || isDrawn(view))) return;
      if (isElement(view)) said.push(nameOf(view));
      // Only iPhones go on to what stands within.
      else if (!isAndroid) for (const first of elementsIn(view)) return void said.push(nameOf(first));
    },
    contentsOf,
    elementsIn,
    nameOf,
  };
};
