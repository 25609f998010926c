/** What the app can order, and how many facts belong to each. Android's phones get all orders in one list. */
const ORDERS = [
  ['createAnimatedNode', 2],
  ['updateAnimatedNodeConfig', 2],
  ['getValue', 1],
  ['startListeningToAnimatedNodeValue', 1],
  ['stopListeningToAnimatedNodeValue', 1],
  ['connectAnimatedNodes', 2],
  ['disconnectAnimatedNodes', 2],
  ['startAnimatingNode', 3],
  ['stopAnimation', 1],
  ['setAnimatedNodeValue', 2],
  ['setAnimatedNodeOffset', 2],
  ['flattenAnimatedNodeOffset', 1],
  ['extractAnimatedNodeOffset', 1],
  ['connectAnimatedNodeToView', 2],
  ['disconnectAnimatedNodeFromView', 2],
  ['restoreDefaultValues', 1],
  ['dropAnimatedNode', 1],
  ['addAnimatedEventToView', 3],
  ['removeAnimatedEventFromView', 3],
  ['addListener', 1],
  ['removeListeners', 1],
];

/** React Native's own animations. They jump to their end here, and views take the looks that they have then. */
module.exports = ({ later, emit, views }) => {
  const nodes = new Map();
  const running = new Map();
  const shown = new Map();
  const heard = [];

  function between({ inputRange, outputRange, outputType, extrapolateLeft, extrapolateRight }, value) {
    const last = inputRange.length - 2;
    const found = inputRange.findIndex((end, index) => index > 0 && value <= end) - 1;
    const at = found < 0 ? last : found;
    const [from, to] = [inputRange[at], inputRange[at + 1]];
    let part = to === from ? Number(value > from) : (value - from) / (to - from);
    const beyond = part < 0 ? extrapolateLeft : part > 1 ? extrapolateRight : 'extend';
    if (beyond === 'identity') return value;
    if (beyond === 'clamp') part = Math.min(1, Math.max(0, part));
    const [start, end] = [outputRange[at], outputRange[at + 1]];
    if (typeof start === 'number' && outputType !== 'color') return start + (end - start) * part;
    if (outputType === 'color') return part < 0.5 ? start : end;
    const ends = String(end).match(/-?[\d.]+/g);
    let index = 0;
    return String(start).replace(/-?[\d.]+/g, (number) => {
      const other = Number(ends[index++]);
      return String(Number(number) + (other - Number(number)) * part);
    });
  }

  const SUMS = {
    addition: (a, b) => a + b,
    subtraction: (a, b) => a - b,
    multiplication: (a, b) => a * b,
    division: (a, b) => a / b,
  };

  function read(tag) {
    const node = nodes.get(tag);
    if (!node) return undefined;
    const { type } = node;
    if (type === 'value') return node.value + (node.offset ?? 0);
    if (type === 'interpolation') return between(node, read(node.parent) ?? 0);
    if (SUMS[type]) return node.input.map(read).reduce(SUMS[type]);
    if (type === 'modulus') return ((read(node.input) % node.modulus) + node.modulus) % node.modulus;
    if (type === 'diffclamp') return Math.min(node.max, Math.max(node.min, read(node.input)));
    if (type === 'transform') {
      return node.transforms.map(({ property, nodeTag, value }) => ({
        [property]: nodeTag === undefined ? value : read(nodeTag),
      }));
    }
    if (type === 'style' || type === 'props') {
      const found = {};
      for (const [name, from] of Object.entries(node[type])) {
        if (nodes.get(from)?.type === 'style') Object.assign(found, read(from));
        else found[name] = read(from);
      }
      return found;
    }
    return undefined;
  }

  let isPlanned = false;
  /** Many values change at once, and each view only has to be told of the last. */
  function refresh() {
    if (isPlanned || !shown.size) return;
    isPlanned = true;
    later(() => {
      isPlanned = false;
      for (const [view, props] of shown) {
        const looks = read(props);
        for (const name in looks) if (looks[name] === undefined) delete looks[name];
        views.animate(view, looks);
      }
    });
  }
  function set(tag, value) {
    const node = nodes.get(tag);
    if (!node || node.value === value) return;
    node.value = value;
    refresh();
  }

  /** iPhones get the answer to an order by a function, Android's phones with an event. */
  function finish(animationId, finished) {
    const { tag, done } = running.get(animationId) ?? {};
    if (!running.delete(animationId)) return;
    const { value = 0, offset = 0 } = nodes.get(tag) ?? {};
    const about = { animationId, finished, value, offset };
    later(() => (done ? done(about) : emit('onNativeAnimatedModuleAnimationFinished', [about])));
  }
  const orders = {
    createAnimatedNode: (tag, config) => nodes.set(tag, { ...config }),
    updateAnimatedNodeConfig: (tag, config) => Object.assign(nodes.get(tag), config),
    dropAnimatedNode: (tag) => nodes.delete(tag),
    connectAnimatedNodes: (parent, child) => Object.assign(nodes.get(child), { parent }),
    connectAnimatedNodeToView(tag, view) {
      shown.set(view, tag);
      refresh();
    },
    /** From then on the view looks as the app itself says. */
    disconnectAnimatedNodeFromView(tag, view) {
      // A view often has its next node before it loses the last one.
      if (shown.get(view) !== tag) return;
      shown.delete(view);
      views.animate(view, Object.fromEntries(Object.keys(read(tag) ?? {}).map((name) => [name, undefined])));
    },
    getValue(tag, done) {
      const value = read(tag) ?? 0;
      later(() => (done ? done(value) : emit('onNativeAnimatedModuleGetValue', { tag, value })));
    },
    setAnimatedNodeValue: set,
    setAnimatedNodeOffset(tag, offset) {
      nodes.get(tag).offset = offset;
      refresh();
    },
    flattenAnimatedNodeOffset(tag) {
      const node = nodes.get(tag);
      Object.assign(node, { value: node.value + (node.offset ?? 0), offset: 0 });
    },
    extractAnimatedNodeOffset(tag) {
      const node = nodes.get(tag);
      Object.assign(node, { value: 0, offset: node.value + (node.offset ?? 0) });
    },
    startAnimatingNode(id, tag, { toValue, iterations }, done) {
      if (iterations === -1) return;
      running.set(id, { tag, done });
      later(() => {
        if (running.has(id)) set(tag, toValue ?? nodes.get(tag)?.value);
        finish(id, true);
      }, 30);
    },
    stopAnimation: (id) => finish(id, false),
    addAnimatedEventToView: (view, event, { animatedValueTag: tag, nativeEventPath: path }) =>
      heard.push({ view, event, tag, path }),
    removeAnimatedEventFromView(view, event, tag) {
      const at = heard.findIndex((one) => one.view === view && one.event === event && one.tag === tag);
      if (at >= 0) heard.splice(at, 1);
    },
  };
  const module = {
    ...orders,
    queueAndExecuteBatchedOperations(list) {
      for (let at = 0; at < list.length;) {
        const [name, count] = ORDERS[list[at] - 1];
        orders[name]?.(...list.slice(at + 1, at + 1 + count));
        at += 1 + count;
      }
    },
  };

  /** Some values follow what happens to a view, such as its scrolling. */
  function tell(view, event, about) {
    for (const one of heard) {
      if (one.view === view && one.event === event)
        set(
          one.tag,
          one.path.reduce((value, name) => value?.[name], about),
        );
    }
  }
  return { modules: { NativeAnimatedModule: module, NativeAnimatedTurboModule: module }, tell };
};
