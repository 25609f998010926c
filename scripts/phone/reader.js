/**
 * What a screen reader finds on the phone, and what it says. A view that the phone has left out has no name either, and
 * Android's reader goes by other rules than the one of iPhones.
 */
const { isField, isText, isWindow } = require('./layout/kinds');

const BUTTON = /^(image|toggle)?button$/;

const textOf = ({ props, children }) => props.text ?? children.map(textOf).join('');

exports.createReader = ({ isAndroid, layout }) => {
  const { holdsContents, isDrawn, isPutAside, layersIn } = layout.stacking;
  const said = [];

  const isSilent = (view) =>
    isPutAside(view) ||
    view.props.opacity === 0 ||
    (isAndroid
      ? view.props.importantForAccessibility === 'no-hide-descendants'
      : view.props.accessibilityElementsHidden === true);

  const contentsOf = (view) => layersIn(view).filter(({ node }) => !isWindow(node));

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
      // An open window is read whatever has become of the page from which it was opened.
      while (view?.node && !isWindow(view.node) && !isSilent(view)) view = view.parent;
      return Boolean(view?.node) && !layout.stacking.windows().includes(view);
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
