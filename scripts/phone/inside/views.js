/** The native side of React Native's renderer: the tree of views, their places, and refused values. */
const { isText, isWindow, isWords } = require('../layout/kinds');

/** What React Native calls a text, and one within a text, once they are drawn. */
const TAGS = { RCTText: 'Paragraph', RCTVirtualText: 'Text' };

/** Only these exclude each other on an iPhone. Its layer above all of them is a window, too. */
const isModal = ({ viewName }) => viewName.endsWith('ModalHostView');

module.exports = ({ machine, enter, later, fail, screen, insets, viewTypes, layout, reader, isClosed }) => {
  const roots = new Map();
  const newest = new Map();
  const parents = new Map();
  const commanded = [];
  const shown = [];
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
    shown.forEach((look) => look());
  }
  let hasEdges = !isClosed;
  function tellEdges(node) {
    if (node.viewName !== 'RNCSafeAreaProvider') return;
    send(node, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...screen } });
  }
  const animate = (tag, changes) => tellPlaces(layout.animate(tag, changes));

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
      shown.forEach((look) => look());
    },
    linkRootNode: (rootTag, instance) =>
      makeNode({ tag: -rootTag, viewName: 'root', rootTag, instance }, {}, []),
    getChildNodes: (node) => (newest.get(node.tag)?.children ?? []).map(({ instance }) => instance),
    getParentNode: (node) => parents.get(node.tag)?.instance ?? null,
    getTextContent: (node) => textIn(newest.get(node.tag) ?? node),
    getTagName: ({ viewName }) => `RN:${TAGS[viewName] ?? viewName.replace(/^RCT/, '')}`,
  };

  /** All views, window by window. The one in front comes last, and those that are hidden before the app itself. */
  function windows() {
    const found = [{ rank: 0, nodes: [] }];
    const order = [undefined, ...layout.stacking.windows().map(({ node }) => node.tag)];
    const walk = (node, window) => {
      const own = isWindow(node) ? { rank: order.indexOf(node.tag), nodes: [] } : window;
      if (own !== window) found.push(own);
      own.nodes.push(node);
      // A text counts as one view.
      if (!isText(node)) node.children.forEach((child) => walk(child, own));
    };
    for (const children of roots.values()) children.forEach((node) => walk(node, found[0]));
    return found.sort((one, other) => one.rank - other.rank).map(({ nodes }) => nodes);
  }
  const all = () => windows().flat();
  /** The views in the latest window, which covers the screen. */
  const inFront = () => windows().at(-1);
  const wordsOf = (node) =>
    isText(node)
      ? [textIn(node)]
      : [node.props.accessibilityLabel, node.props.placeholder].filter((text) => typeof text === 'string');

  const titleOf = (node) => (isText(node) ? textIn(node) : node.children.map(titleOf).find(Boolean));

  /** React has to know that this is a tap, since it then draws at once. */
  function touch(node, at, type, isDown) {
    const { x, y } = placeOf(node);
    const place = { pageX: at.x, pageY: at.y, locationX: at.x - x, locationY: at.y - y };
    const one = { identifier: 0, target: node.tag, timestamp: at.time ?? machine.now(), ...place };
    priority = 2;
    send(node, type, { ...one, touches: isDown ? [one] : [], changedTouches: [one], targetTouches: [] });
    priority = 32;
  }
  function press(node, at) {
    touch(node, at, 'topTouchStart', true);
    later(() => touch(node, at, 'topTouchEnd', false), 60);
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
    isModal,
    /** Listens to what the app tells single views to do. */
    onCommand: (listen) => void commanded.push(listen),
    /** Runs whenever the app has drawn something. */
    onShow: (look) => void shown.push(look),
    parentOf,
    placeOf,
    press,
    send,
    titleOf,
    type,
    wordsOf,
  };
};
