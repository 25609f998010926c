/**
 * Gives each view the size and place that it has on a phone, with the layout engine of React Native itself.
 * The engine keeps the views from one drawing to the next and lays out only what has changed.
 */
const { createFonts } = require('./fonts');
const { createStyles } = require('./styles');
const { isDrawing, isField, isGesture, isScroller, isText, isWindow, isWords } = require('./kinds');
const { around, isSamePlace, placeOf } = require('./places');
const { createRestless } = require('./restless');
const { createStacking } = require('./stacking');
const { createTouches } = require('./touches');
const { createWords, partsOf } = require('./words');

/** Android's own fields have room around their words unless the app says otherwise. */
const ANDROID_FIELD = { Left: 4, Top: 10, Right: 4, Bottom: 11 };

const loadEngine = async () => (await import('yoga-layout/load')).loadYoga();

function createLayout({ yoga, root, isAndroid, screen, insets }) {
  const config = yoga.Config.create();
  config.setErrata(yoga.ERRATA_ALL);
  config.setPointScaleFactor(3);
  const restyle = createStyles(yoga);
  const fonts = createFonts(root);
  const words = createWords({ fonts, isAndroid });
  const restless = createRestless();
  const kept = new Map();
  const whole = yoga.Node.create(config);
  whole.setWidth(screen.width);
  whole.setHeight(screen.height);
  const top = { engine: whole, props: {}, children: [], frame: { x: 0, y: 0, ...screen } };
  const stacking = createStacking(isAndroid);

  /** What decides about the place of a view, besides its styles. */
  function looksOf(node, animated) {
    const props = { ...node.props, ...animated };
    if (isWindow(node)) return { position: 'absolute', ...screen };
    if (isField(node) && isAndroid) {
      for (const [side, room] of Object.entries(ANDROID_FIELD)) {
        const along = /Left|Right/.test(side) ? 'Horizontal' : 'Vertical';
        if ((props.padding ?? props[`padding${along}`]) === undefined) props[`padding${side}`] ??= room;
      }
    }
    if (node.viewName === 'RNCSafeAreaView') {
      for (const side of ['Top', 'Right', 'Bottom', 'Left']) {
        const name = side.toLowerCase();
        if (props.edges?.[name] === 'off') continue;
        props[`padding${side}`] = (props[`padding${side}`] ?? props.padding ?? 0) + insets[name];
      }
    }
    if (/^(RCT|Android)?Switch$/.test(node.viewName)) {
      return { width: isAndroid ? 46 : 51, height: isAndroid ? 27 : 31, ...props };
    }
    return props;
  }

  /** The words of a text or a field, and how many lines they may take. */
  function wordsIn({ node, props }) {
    if (!isField(node)) {
      // With what animations have changed, such as the colour.
      const { viewName, children } = node;
      return { parts: partsOf({ viewName, children, props }), mostLines: props.numberOfLines };
    }
    const text = props.text || props.value;
    const look = text ? props : { ...props, color: props.placeholderTextColor };
    const isLong = props.multiline || /Multiline/.test(node.viewName);
    // A field of several lines never gets higher than this number, whatever browsers make of `rows`.
    const mostLines = isLong ? props.numberOfLines : 1;
    return { parts: [{ ...look, text: text || props.placeholder || ' ' }], mostLines };
  }

  /**
   * A text gets no higher than the room it is given, and the phone draws only the lines that fit: `clamp` in iPhones'
   * `TextLayoutManager.mm`, `calculateHeight` in Android's `TextLayoutManager.kt`.
   */
  function measure(entry, room, kind, mostHeight, heightKind) {
    const { parts, mostLines } = wordsIn(entry);
    const { width, height } = words.breakUp(
      parts,
      kind === yoga.MEASURE_MODE_UNDEFINED ? Infinity : room,
      mostLines,
    );
    // Rounded up to the screen's own points, or the last word would go to the next line.
    const size = { width: Math.ceil(width * 3) / 3, height: Math.ceil(height * 3) / 3 };
    if (heightKind !== yoga.MEASURE_MODE_UNDEFINED) size.height = Math.min(size.height, mostHeight);
    return kind === yoga.MEASURE_MODE_EXACTLY ? { ...size, width: room } : size;
  }

  function adopt(node, parent) {
    let entry = kept.get(node.tag);
    if (entry?.node === node) return entry;
    if (!entry) {
      entry = { engine: yoga.Node.create(config), children: [], props: {} };
      kept.set(node.tag, entry);
      if (isText(node) || isField(node)) {
        entry.isMeasured = true;
        entry.engine.setMeasureFunc((...given) => measure(entry, ...given));
      }
    }
    const wasAside = entry.node && stacking.isPutAside(entry);
    const props = looksOf(node, entry.animated);
    restyle(entry.engine, entry.props, props);
    Object.assign(entry, { node, props, parent });
    stacking.note(entry, wasAside);
    if (entry.isMeasured) entry.engine.markDirty();
    else if (!isDrawing(node)) takeChildren(entry, node.children);
    return entry;
  }

  function takeChildren(entry, nodes) {
    const before = entry.children;
    const after = nodes.filter((node) => !isWords(node)).map((node) => adopt(node, entry));
    entry.children = after;
    if (before.length === after.length && before.every((one, index) => one === after[index])) return;
    before.forEach((one) => entry.engine.removeChild(one.engine));
    after.forEach((one, index) => entry.engine.insertChild(one.engine, index));
    const staying = new Set(after);
    before.filter((one) => !staying.has(one)).forEach(forget);
  }

  function forget(entry) {
    const drop = (one) => {
      kept.delete(one.node.tag);
      stacking.forget(one);
      one.children.forEach(drop);
    };
    drop(entry);
    entry.engine.freeRecursive();
  }

  /**
   * Where the engine has put a view. What only listens to gestures has no place there, and lies around what stands in it:
   * `RNGestureHandlerDetectorShadowNode.cpp`.
   */
  function spanOf({ node, children, engine }) {
    if (isGesture(node) && children.length) return children.map(spanOf).reduce(around);
    const { left, top: y, width, height } = engine.getComputedLayout();
    return { x: left, y, width, height };
  }
  function frameOf(entry) {
    if (isWindow(entry.node)) return { x: 0, y: 0, ...screen };
    const span = spanOf(entry);
    if (!isGesture(entry.parent.node)) return span;
    const { x, y } = spanOf(entry.parent);
    return { ...span, x: span.x - x, y: span.y - y };
  }

  /** Lays out what has changed, and gives the views that have another size or place now. */
  function settle() {
    whole.calculateLayout(screen.width, screen.height, yoga.DIRECTION_LTR);
    const moved = [];
    let isBack = true;
    const read = (entry) => {
      if (!entry.engine.hasNewLayout()) return;
      entry.engine.markLayoutSeen();
      const frame = frameOf(entry);
      if (!entry.frame || !isSamePlace(entry.frame, frame)) {
        isBack &&= Boolean(entry.before && isSamePlace(entry.before, frame));
        entry.before = entry.frame;
        entry.frame = frame;
        moved.push(entry);
      }
      entry.children.forEach(read);
    };
    whole.markLayoutSeen();
    top.children.forEach(read);
    if (moved.length) restless.moved(moved.at(-1), isBack);
    return moved.map(({ node }) => node);
  }

  /** A list pulls its contents behind something that shows when it is pulled down. */
  const contentOf = (entry) => entry.children.at(-1);

  /** Scrolls to a place, or as near as the contents allow, and tells how far they reach. */
  function scroll(tag, to) {
    const entry = kept.get(tag);
    const content = entry && isScroller(entry.node) && contentOf(entry);
    if (!content) return undefined;
    const [room, size] = [entry.frame, content.frame];
    const { x = 0, y = 0 } = to ?? entry.scrolled ?? {};
    const within = (wanted, most) => Math.max(0, Math.min(wanted, most));
    entry.scrolled = { x: within(x, size.width - room.width), y: within(y, size.height - room.height) };
    return { at: entry.scrolled, room, size };
  }

  return {
    addFont: fonts.add,
    fonts,
    words,
    wordsIn,
    top,
    restless,
    show(nodes) {
      restless.drew();
      takeChildren(top, nodes);
      return settle();
    },
    /** Changes a view as an animation does, without the app drawing anything. */
    animate(tag, changes) {
      const entry = kept.get(tag);
      if (!entry) return [];
      restless.animated();
      entry.animated = { ...entry.animated, ...changes };
      for (const name in changes) if (changes[name] === undefined) delete entry.animated[name];
      const wasAside = isWindow(entry.node) ? undefined : stacking.isPutAside(entry);
      const props = looksOf(entry.node, entry.animated);
      restyle(entry.engine, entry.props, props);
      entry.props = props;
      stacking.note(entry, wasAside);
      if (entry.isMeasured) entry.engine.markDirty();
      return whole.isDirty() ? settle() : [];
    },
    find: (tag) => kept.get(tag),
    frameOf: (tag) => kept.get(tag)?.frame,
    placeOf: (tag) => kept.has(tag) && placeOf(kept.get(tag)),
    scroll,
    stacking,
    touches: createTouches({ isAndroid, top, stacking }),
    turnTo: (tag, page) => void Object.assign(kept.get(tag) ?? {}, { page }),
  };
}

module.exports = { createLayout, loadEngine };
