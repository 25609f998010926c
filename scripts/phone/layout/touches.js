/** Which view takes a touch, looked for in the way of each system. */
const { isWindow } = require('./kinds');
const { around, boxIn, clips, placesIn, reachOf, standsIn, wayTo, withSlop } = require('./places');

/** Less than this is no view for an iPhone's finger, and none for an eye. */
const FAINT = 0.01;

/** What knows `pointerEvents` on Android: `ReactViewGroup`, and what is made of it. Texts and pictures take each touch. */
const KNOWS_EVENTS = /^(RCT)?View$|^RNGestureHandler|^RNSVG|SafeArea/;

/** What does nothing by itself when it is touched. */
const QUIET = /^(RCT)?View$|Text$|Image|Gradient|^RNSVG/;

const isWithin = ({ x, y, width, height }, at) =>
  at.x >= x && at.x < x + width && at.y >= y && at.y < y + height;
const isInside = ({ x, y, width, height }, outer) =>
  isWithin(outer, { x: x + 1, y: y + 1 }) && isWithin(outer, { x: x + width - 1, y: y + height - 1 });

/** Finds out once what stays true of a view while the screen stands still. */
function once(work) {
  const known = new Map();
  return (view) => {
    if (!known.has(view)) known.set(view, work(view));
    return known.get(view);
  };
}

exports.createTouches = ({ isAndroid, top, stacking }) => {
  const { hears, isDrawn, isPutAside, layersIn, windows } = stacking;

  /** Looks at the screen as it stands now. */
  function lookAt() {
    const places = placesIn(top);
    const reaches = new Map();

    const about = once((view) => {
      const { node, props } = view;
      const layers = layersIn(view)
        .filter((layer) => !isWindow(layer.node) && !isPutAside(layer))
        .toReversed();
      const place = withSlop(props, places.get(view));
      const whole = clips(view)
        ? place
        : layers.reduce((box, layer) => around(box, about(layer).whole), place);
      return {
        layers,
        place,
        whole,
        room: clips(view) ? place : roomOf(view, place, whole),
        isFaint: props.opacity < FAINT,
        isShown: isDrawn(view) || !/^(RCT)?View$/.test(node?.viewName),
        isQuiet:
          QUIET.test(node?.viewName) && !hears(view) && view.children.every((one) => about(one).isQuiet),
      };
    });

    /**
     * Where a view passes touches on to what stands in it. Beyond its frame an iPhone does so if anything stood there at
     * the last layout: `betterHitTest` in `RCTViewComponentView.mm`. On Android the touch itself has to be where
     * something stood: `findTouchTargetView` in `TouchTargetHelper.kt`.
     */
    function roomOf(view, place, whole) {
      const reach = reachOf(view, reaches);
      if (isAndroid) return boxIn(wayTo(view), reach);
      const { width, height } = view.frame;
      return reach.width > width || reach.height > height ? whole : place;
    }

    /** Goes from the front to the back. `eventsOf` tells what a view lets through, and `takes` whether the search ends. */
    function find(layers, at, eventsOf, takes) {
      for (const view of layers) {
        const { place, whole, layers: inner } = about(view);
        const events = isWithin(whole, at) ? eventsOf(view) : 'none';
        if (events === 'none') continue;
        const found = events === 'box-only' ? undefined : find(inner, at, eventsOf, takes);
        if (found) return found;
        if (events !== 'box-none' && isWithin(place, at) && takes(view)) return view;
      }
      return undefined;
    }
    const isOnScreen = (at) => isWithin(top.frame, at);

    /** The view to which the phone gives a touch. */
    function touchedAt(at) {
      const eventsOf = (view) => {
        const { place, room, isFaint } = about(view);
        if (isFaint && !isAndroid) return 'none';
        if (!isWithin(place, at) && !isWithin(room, at)) return 'none';
        return isAndroid && !KNOWS_EVENTS.test(view.node.viewName) ? 'auto' : view.props.pointerEvents;
      };
      for (const window of isOnScreen(at) ? [top, ...windows()].toReversed() : []) {
        const found = find(about(window).layers, at, eventsOf, () => true);
        // Only the layer that lies above all on an iPhone passes on what nothing in it takes.
        if (found || !window.node?.viewName.endsWith('Overlay')) return found;
      }
      return undefined;
    }

    /** Whether a touch is meant for a button: nothing lies there but it, and what looks like a part of it. */
    function isFor(button, window, at) {
      const isPart = (view) => about(view).isQuiet && isInside(about(view).place, about(button).place);
      const eventsOf = (view) => (about(view).isFaint ? 'none' : view.props.pointerEvents);
      const takes = (view) =>
        view === button || (!isPart(view) && (about(view).isShown || !about(view).isQuiet));
      return isOnScreen(at) && standsIn(find(about(window).layers, at, eventsOf, takes), button);
    }

    /** Whether nothing lies over the middle of a view. */
    function isInSight(view, window) {
      const { x, y, width, height } = places.get(view);
      const at = { x: x + width / 2, y: y + height / 2 };
      const eventsOf = (one) => (about(one).isFaint ? 'none' : 'auto');
      const takes = (one) => one === view || about(one).isShown;
      return isOnScreen(at) && standsIn(find(about(window).layers, at, eventsOf, takes), view);
    }
    return { touchedAt, isFor, isInSight };
  }
  return { lookAt, touchedAt: (at) => lookAt().touchedAt(at) };
};
