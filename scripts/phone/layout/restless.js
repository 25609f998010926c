/** Notices what is laid out again and again although nobody sees it move: that empties a phone's battery. */

/** What pauses for this many milliseconds has come to rest. */
const PAUSE = 300;

/** Tells for how long something has been going on without a pause. */
function createStreak() {
  let began = 0;
  let last = -Infinity;
  const isOver = () => performance.now() - last > PAUSE;
  return {
    note() {
      if (isOver()) began = performance.now();
      last = performance.now();
    },
    end: () => void (last = -Infinity),
    lasts: () => (isOver() ? 0 : last - began),
    endedAgo: () => performance.now() - last,
  };
}

exports.createRestless = () => {
  const [drawing, moving, turning, animating] = [1, 2, 3, 4].map(createStreak);
  let last;
  return {
    /** The app has drawn something. */
    drew: drawing.note,
    /** An animation has changed something, be it only a colour. */
    animated: animating.note,
    /**
     * Views have moved, and perhaps each of them just back to where it came from. What is meant to move passes through
     * many places. What follows its own size, which a phone rounds by the place, only ever has two.
     */
    moved(view, isBack) {
      last = view;
      moving.note();
      if (isBack) turning.note();
      else turning.end();
    },
    /** For how many milliseconds all this has been going on. */
    lasts: () => ({
      drawing: drawing.lasts(),
      turning: turning.lasts(),
      animating: animating.lasts(),
    }),
    /** For how many milliseconds nothing has been drawn or moved. */
    still: () => Math.min(drawing.endedAgo(), moving.endedAgo()),
    /** A view that has moved just now. */
    last: () => last,
  };
};
