/** The native side of React Native's renderer: the tree of views, their places, and refused values. */
const { isText, isWindow, isWords } = require('../layout/kinds');

/** What React Native calls a text, and one within a text, once they are drawn. */
const TAGS = { RCTText: 'Paragraph', RCTVirtualText: 'Text' };

/** Only these exclude each other on an iPhone. Its layer above all of them is a window, too. */
const isModal = ({ viewName }) => viewName.endsWith('ModalHostView');

module.exports = ({
  machine,
  enter,
  later,
  fail,
  platform,
  screen,
  insets,
  viewTypes,
  layout,
  reader,
  isClosed,
}) => {
  const roots = new Map();
  const newest = new Map();
  const parents = new Map();
  const commanded = [];
  let tellApp;

  /** Copies of what the layout knows, since the app takes only lists and objects of its own engine. */
  const copy = ({ x, y, width, height }) => ({ x, y, width, height });
  const NOWHERE = { x: 0, y: 0, width: 0, height: 0 };
  const boxOf = ({ tag }) => copy(layout.frameOf(tag) ?? NOWHERE);
  const placeOf = ({ tag }) => copy(layout.placeOf(tag) ?? NOWHERE);

  /** On Android each property has a method that only takes one type. */
  function checkTypes(viewName, props) {
    const types = viewTypes[viewName] ?? viewTypes.View;
    for (const name in props) {
      const value = props[name];
      const type = types?.[name];
      if (type && value !== null && value !== undefined && typeof value !== type) {
        fail(`${name} of a ${viewName} is ${JSON.stringify(value)}, and Android takes a ${type}`);
      }
    }
  }

  /** The app holds a node, but can't look into it. */
  function makeNode(from, given, children) {
    checkTypes(from.viewName, given);
    const props = { ...from.props };
    for (const name in given) {
      if (given[name] === null || given[name] === undefined) delete props[name];
      else props[name] = given[name];
    }
    const { tag, viewName, rootTag, instance } = from;
    const node = {};
    for (const [name, value] of Object.entries({ tag, viewName, rootTag, instance, props, children })) {
      Object.defineProperty(node, name, { value });
    }
    // By this name the animations tell what belongs to the native side. They take such an object as it is.
    Object.defineProperty(node, 'REANIMATED_MAGIC_KEY', { value: true });
    return node;
  }

  const send = (node, type, about) =>
    enter(() => tellApp((newest.get(node.tag) ?? node).instance, type, { target: node.tag, ...about }));

  function append(parent, child) {
    if (isWords(child) && !isText(parent)) fail(`words stand outside a text: "${child.props.text}"`);
    parent.children.push(child);
    return parent;
  }

  /** Tells the app where its views stand now, if it asked for that. */
  function tellPlaces(moved) {
    // A turning circle never rests, so only what changes a place counts.
    if (moved.length) machine.drew();
    const asked = Array.from(moved).filter(({ props }) => props.onLayout);
    if (asked.length) later(() => asked.forEach((node) => send(node, 'topLayout', { layout: boxOf(node) })));
  }

  function show(rootTag, children) {
    roots.set(rootTag, children);
    machine.drew();
    const fresh = [];
    const walk = (node, parent) => {
      if (!newest.has(node.tag)) fresh.push(node);
      newest.set(node.tag, node);
      parents.set(node.tag, parent);
      node.children.forEach((child) => walk(child, node));
    };
    children.forEach((node) => walk(node));
    enter(() => tellPlaces(layout.show([...roots.values()].flat())));
    later(() => {
      for (const node of fresh) {
        if (hasEdges) tellEdges(node);
        if (isModal(node)) send(node, 'topShow');
      }
    });
    if (platform === 'ios') later(() => checkWindows(), 50);
  }
  let hasEdges = !isClosed;
  function tellEdges(node) {
    if (node.viewName !== 'RNCSafeAreaProvider') return;
    send(node, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...screen } });
  }
  const animate = (tag, changes) => tellPlaces(layout.animate(tag, changes));

  /** An iPhone shows one window over the app, and one over each window. Covered ones may be hidden late. */
  function checkWindows(within = [...roots.values()].flat()) {
    const open = [];
    const walk = (node) => {
      if (isModal(node) && newest.get(node.tag).props.visible !== false) open.push(node);
      else node.children.forEach(walk);
    };
    within.forEach(walk);
    if (open.length > 1) {
      const names = open.map((node) => `"${titleOf(node)}"`);
      fail(`the windows ${names.join(' and ')} are open side by side, and iPhones show only the first`);
    }
    open.forEach((node) => checkWindows(node.children));
  }

  const measure = (node, done) => {
    const { x, y, width, height } = boxOf(node);
    const place = placeOf(node);
    done(x, y, width, height, place.x, place.y);
  };
  const measureInWindow = (node, done) => done(...Object.values(placeOf(node)));
  function measureLayout(node, other, _failed, done) {
    const [place, from] = [placeOf(node), placeOf(other)];
    done(place.x - from.x, place.y - from.y, place.width, place.height);
  }
  const textIn = (node) => (isWords(node) ? node.props.text : node.children.map(textIn).join(''));

  let priority = 32;
  globalThis.nativeFabricUIManager = {
    createNode: (tag, viewName, rootTag, props, instance) =>
      makeNode({ tag, viewName, rootTag, instance }, props, []),
    cloneNode: (node) => makeNode(node, undefined, [...node.children]),
    cloneNodeWithNewChildren: (node) => makeNode(node, undefined, []),
    cloneNodeWithNewProps: (node, props) => makeNode(node, props, [...node.children]),
    cloneNodeWithNewChildrenAndProps: (node, props) => makeNode(node, props, []),
    createChildSet: () => [],
    appendChild: append,
    appendChildToSet: (children, child) => append({ viewName: 'root', children }, child),
    completeRoot: show,
    registerEventHandler: (handler) => (tellApp = handler),
    configureNextLayoutAnimation: (_config, done) => later(() => done?.()),
    sendAccessibilityEvent(node, event) {
      if (event === 'focus') reader.goTo(node.tag);
    },
    findShadowNodeByTag_DEPRECATED: (tag) => newest.get(tag) ?? null,
    dispatchCommand: (node, name, given) => {
      commanded.forEach((listen) => listen(node, name, given));
      if (name === 'focus') later(() => send(node, 'topFocus'));
      if (name === 'blur') later(() => send(node, 'topBlur'));
    },
    setIsJSResponder() {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => priority,
  };
  globalThis.__nativeComponentRegistry__hasComponent = () => true;

  /** React Native's newer references to views use this module. */
  const dom = {
    measure,
    measureInWindow,
    measureLayout,
    setNativeProps(node, props) {
      Object.assign(newest.get(node.tag)?.props ?? {}, props);
      animate(node.tag, {});
    },
    linkRootNode: (rootTag, instance) =>
      makeNode({ tag: -rootTag, viewName: 'root', rootTag, instance }, {}, []),
    getChildNodes: (node) => (newest.get(node.tag)?.children ?? []).map(({ instance }) => instance),
    getParentNode: (node) => parents.get(node.tag)?.instance ?? null,
    getTextContent: (node) => textIn(newest.get(node.tag) ?? node),
    getTagName: ({ viewName }) => `RN:${TAGS[viewName] ?? viewName.replace(/^RCT/, '')}`,
  };

  /** All views that are drawn, with those of later windows last. A text counts as one view. */
  function all() {
    const found = [];
    const walk = (node) => {
      found.push(node);
      if (!isText(node)) node.children.forEach(walk);
    };
    for (const children of roots.values()) children.forEach(walk);
    return found;
  }
  /** The views in the latest window, which covers the screen. */
  function inFront() {
    const nodes = all();
    return nodes.slice(Math.max(0, nodes.findLastIndex(isWindow)));
  }
  const wordsOf = (node) =>
    isText(node)
      ? [textIn(node)]
      : [node.props.accessibilityLabel, node.props.placeholder].filter((text) => typeof text === 'string');

  const titleOf = (node) => (isText(node) ? textIn(node) : node.children.map(titleOf).find(Boolean));

  /** React has to know that this is a tap, since it then draws at once. */
  function touch(node, type, isDown) {
    const at = { identifier: 0, pageX: 5, pageY: 5, locationX: 5, locationY: 5, timestamp: machine.now() };
    const one = { ...at, target: node.tag };
    priority = 2;
    send(node, type, { ...one, touches: isDown ? [one] : [], changedTouches: [one], targetTouches: [] });
    priority = 32;
  }
  function press(node) {
    touch(node, 'topTouchStart', true);
    later(() => touch(node, 'topTouchEnd', false), 60);
  }

  let typed = 0;
  function type(node, text) {
    send(node, 'topFocus');
    send(node, 'topChange', { text, eventCount: ++typed });
  }

  const parentOf = ({ tag }) => parents.get(tag);

  return {
    all,
    animate,
    /** The system tells what it draws over the edges once the window is seen. */
    showEdges() {
      if (!hasEdges) all().forEach(tellEdges);
      hasEdges = true;
    },
    close(rootTag) {
      roots.delete(rootTag);
      layout.show([...roots.values()].flat());
    },
    dom,
    inFront,
    /** Listens to what the app tells single views to do. */
    onCommand: (listen) => void commanded.push(listen),
    parentOf,
    placeOf,
    press,
    send,
    type,
    wordsOf,
  };
};
