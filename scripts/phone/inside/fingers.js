/** Taps, scrolling and dragging. The app gets them in its own engine, and some in that of the animations. */
const { isField } = require('../layout/kinds');

module.exports = ({ emit, views, scrolling, animations, layout }) => {
  const gestures = new Map();
  const RNGestureHandlerModule = {
    install: () => true,
    createGestureHandler: (name, tag) => void gestures.set(tag, { tag }),
    attachGestureHandler: (tag, view, kind) => void Object.assign(gestures.get(tag) ?? {}, { view, kind }),
    dropGestureHandler: (tag) => void gestures.delete(tag),
  };
  const HEARD_BY_ANIMATIONS = 1;

  function tellGesture({ tag, view, kind }, event, about) {
    const still = { x: 20, y: 20, absoluteX: 20, absoluteY: 20, translationX: 0, translationY: 0 };
    const pace = {
      velocityX: 0,
      velocityY: 0,
      velocity: 0,
      scale: 1,
      focalX: 0,
      focalY: 0,
      rotation: 0,
      duration: 100,
    };
    const whole = { handlerTag: tag, numberOfPointers: 1, pointerType: 0, ...still, ...pace, ...about };
    if (kind === HEARD_BY_ANIMATIONS) animations.tell(view, event, { ...whole, eventName: event });
    else emit(event, whole);
  }
  const [BEGAN, ACTIVE, ENDED] = [2, 4, 5];
  function drag(gesture, x, y) {
    const end = { translationX: x, translationY: y, velocityX: x * 4, velocityY: y * 4 };
    const [change, move] = ['onGestureHandlerStateChange', 'onGestureHandlerEvent'];
    tellGesture(gesture, change, { state: BEGAN, oldState: 0 });
    tellGesture(gesture, change, { state: ACTIVE, oldState: BEGAN });
    tellGesture(gesture, move, { state: ACTIVE, translationX: x / 2, translationY: y / 2 });
    tellGesture(gesture, move, { state: ACTIVE, ...end });
    tellGesture(gesture, change, { state: ENDED, oldState: ACTIVE, ...end });
  }

  /** The nearest view around this one that takes a tap. */
  const buttonOf = (node) =>
    !node || node.props.onClick || isField(node) || node.viewName === 'RNGestureHandlerButton'
      ? node
      : buttonOf(views.parentOf(node));

  /** Some buttons use the gesture system instead of React Native's touches. */
  function tap(node, at) {
    const target = buttonOf(node);
    const button = [...gestures.values()].find(({ view }) => target?.tag === view);
    if (target?.viewName !== 'RNGestureHandlerButton' || !button) return views.press(node, at);
    const change = 'onGestureHandlerStateChange';
    tellGesture(button, change, { state: BEGAN, oldState: 0, pointerInside: true });
    tellGesture(button, change, { state: ACTIVE, oldState: BEGAN, pointerInside: true });
    return tellGesture(button, change, { state: ENDED, oldState: ACTIVE, pointerInside: true });
  }

  const touchedAt = (at) => layout.touches.touchedAt(at)?.node;
  const middleOf = (node) => {
    const { x, y, width, height } = views.placeOf(node);
    return { x: x + width / 2, y: y + height / 2 };
  };

  /** Drags everything that can be dragged and is new, once in each direction. */
  function moveAll(isNew) {
    for (const node of views.all()) {
      if (!node.viewName.endsWith('ScrollView') || !isNew(node.tag)) continue;
      scrolling.drag(node, { x: Infinity, y: Infinity });
      scrolling.drag(node, { x: 0, y: 0 });
    }
    for (const gesture of [...gestures.values()].filter(({ view }) => view && isNew(view))) {
      for (const way of [[0, 150], [0, -150], [150, 0], [-150, 0], [0, 5]]) drag(gesture, ...way); // prettier-ignore
    }
  }
  return {
    RNGestureHandlerModule,
    moveAll,
    middleOf,
    hasButton: (node) => Boolean(buttonOf(node)),
    /** Whether a finger on a view finds the button to which it belongs. */
    isInReach(node) {
      const [own, found] = [node, touchedAt(middleOf(node))].map(buttonOf);
      return Boolean(own) && own.tag === found?.tag;
    },
    tapAt: (at) => tap(touchedAt(at), at),
    /** The words of the button that lies at a point of the screen. */
    buttonAt(at) {
      const touched = touchedAt(at);
      return touched && views.titleOf(buttonOf(touched) ?? touched);
    },
  };
};
