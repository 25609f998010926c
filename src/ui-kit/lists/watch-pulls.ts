import { swallowClick } from '@/ui-kit/view/swallow-click';

interface PullHandlers {
  /** How far the content is pulled down, in pixels. */
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
  /** Called when the wheel is turned up at the very top. */
  onWheelBeyond: () => void;
}

/** The content follows at half the speed, as if something held it. */
const RESISTANCE = 0.5;
const SLOP = 4;
/** Milliseconds. Turns of a wheel that follow each other faster are one movement. */
const ONE_MOVEMENT = 250;
/** Elements on which dragging means something else. */
const OWN_DRAGS = 'input, textarea, select, video, [role="slider"], [contenteditable="true"]';

/** Events that a list has used. A page around it ignores them. */
const taken = new WeakSet<Event>();

function isAtTop(target: EventTarget | null) {
  for (let node = target as Element | null; node; node = node.parentElement)
    if (node.scrollTop > 0) return false;
  return true;
}

/** Follows a finger or a pressed mouse that pulls the content of the frame down from its top. */
export function watchPulls(frame: HTMLElement, { onPull, onRelease, onWheelBeyond }: PullHandlers) {
  let start: { x: number; y: number } | undefined;
  let distance = 0;
  let lastWheel = 0;
  let startedAtTop = false;

  const begin = (event: Event, point: { clientX: number; clientY: number }) => {
    const target = event.target as Element | null;
    const isOurs = isAtTop(target) && !target?.closest(OWN_DRAGS);
    start = isOurs ? { x: point.clientX, y: point.clientY } : undefined;
    distance = 0;
  };
  const move = (event: Event, point: { clientX: number; clientY: number }) => {
    if (!start || taken.has(event)) return;
    const down = point.clientY - start.y;
    const aside = Math.abs(point.clientX - start.x);
    if (!distance) {
      if (Math.max(Math.abs(down), aside) < SLOP) return;
      if (down <= aside) {
        start = undefined;
        return;
      }
    }
    taken.add(event);
    if (event.cancelable) event.preventDefault();
    distance = Math.max(1, down * RESISTANCE);
    onPull(distance);
  };
  const end = () => {
    if (start && distance) onRelease(distance);
    start = undefined;
  };

  const touch = (handle: typeof begin) => (event: TouchEvent) => {
    const [finger, second] = event.touches;
    if (finger && !second) handle(event, finger);
  };
  const touchStart = touch(begin);
  const touchMove = touch(move);

  const mouseMove = (event: MouseEvent) => {
    move(event, event);
    // Otherwise a pull would mark the text that it passes.
    if (distance) getSelection()?.removeAllRanges();
  };
  const mouseUp = () => {
    window.removeEventListener('mousemove', mouseMove);
    window.removeEventListener('mouseup', mouseUp);
    if (distance) swallowClick();
    end();
  };
  const mouseDown = (event: MouseEvent) => {
    if (event.button !== 0) return;
    begin(event, event);
    window.addEventListener('mousemove', mouseMove);
    window.addEventListener('mouseup', mouseUp);
  };
  const dragStart = (event: DragEvent) => {
    if (start) event.preventDefault();
  };

  // Reaching the top while turning the wheel doesn't ask for more. Only a new turn that starts there does.
  const wheel = (event: WheelEvent) => {
    const isNew = event.timeStamp - lastWheel > ONE_MOVEMENT;
    lastWheel = event.timeStamp;
    if (isNew) startedAtTop = isAtTop(event.target);
    if (!startedAtTop || event.deltaY >= 0 || event.ctrlKey || taken.has(event)) return;
    taken.add(event);
    onWheelBeyond();
  };

  frame.addEventListener('touchstart', touchStart, { passive: true });
  frame.addEventListener('touchmove', touchMove, { passive: false });
  frame.addEventListener('touchend', end);
  frame.addEventListener('touchcancel', end);
  frame.addEventListener('mousedown', mouseDown);
  frame.addEventListener('dragstart', dragStart);
  frame.addEventListener('wheel', wheel, { passive: true });
  return () => {
    frame.removeEventListener('touchstart', touchStart);
    frame.removeEventListener('touchmove', touchMove);
    frame.removeEventListener('touchend', end);
    frame.removeEventListener('touchcancel', end);
    frame.removeEventListener('mousedown', mouseDown);
    frame.removeEventListener('dragstart', dragStart);
    frame.removeEventListener('wheel', wheel);
    window.removeEventListener('mousemove', mouseMove);
    window.removeEventListener('mouseup', mouseUp);
  };
}
