import { PanResponder, type PanResponderGestureState } from 'react-native';
import { withSpring, type SharedValue } from 'react-native-reanimated';

const THRESHOLD = 2;
/** Pixels per millisecond from which a flick decides where the panel goes. */
const FLICK = 0.4;
const settling = { damping: 30, stiffness: 260, mass: 0.9, overshootClamping: true };

export interface PanelRange {
  position: SharedValue<number>;
  bottom: number;
  top: number;
}

/** Dragging up raises the panel first and then scrolls its content; dragging down goes the other way. */
export class PanelDrag {
  private scrolled = 0;
  private isRaised = false;
  private hasMoved = false;
  private start = 0;

  constructor(
    private range: PanelRange,
    private readonly settled: (isRaised: boolean) => void,
  ) {}

  // One responder for the life of the panel: it keeps count of the finger while the panel is drawn anew.
  readonly handlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, gesture) => this.takes(gesture),
    onMoveShouldSetPanResponderCapture: (_event, gesture) => this.takes(gesture),
    onPanResponderGrant: () => {
      this.hasMoved = false;
      this.start = this.within(this.range.position.get());
    },
    onPanResponderMove: (_event, { dy }) => {
      this.hasMoved ||= Math.abs(dy) > THRESHOLD;
      this.range.position.set(this.within(this.start - dy));
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_event, gesture) => this.release(gesture),
    onPanResponderTerminate: (_event, gesture) => this.release(gesture),
  }).panHandlers;

  setRange(range: PanelRange) {
    this.range = range;
  }

  /** How far the panel's content is scrolled. */
  noteScroll(offset: number) {
    this.scrolled = offset;
  }

  readonly toggle = () => this.settle(!this.isRaised);

  /** The wheel, like a finger, first moves the panel and then its content. */
  turnWheel(down: number) {
    if (this.isRaised ? down < 0 && this.scrolled <= 0 : down > 0) this.toggle();
  }

  /** Whoever gets to the content by keyboard has to see all of it. */
  raise() {
    if (!this.isRaised) this.settle(true);
  }

  private within(value: number) {
    return Math.min(this.range.top, Math.max(this.range.bottom, value));
  }

  private takes({ dx, dy }: PanResponderGestureState) {
    if (Math.abs(dy) <= THRESHOLD || Math.abs(dy) < Math.abs(dx)) return false;
    return !this.isRaised || (dy > 0 && this.scrolled <= 0);
  }

  private release({ dy, vy }: PanResponderGestureState) {
    const { top, bottom } = this.range;
    const isFlick = Math.abs(vy) > FLICK;
    if (!this.hasMoved) this.toggle();
    else this.settle(isFlick ? vy < 0 : this.within(this.start - dy) > (top + bottom) / 2);
  }

  private settle(isRaised: boolean) {
    const { position, top, bottom } = this.range;
    // The position may still be below the range, where the panel has never been.
    position.set(this.within(position.get()));
    position.set(withSpring(isRaised ? top : bottom, settling));
    this.isRaised = isRaised;
    this.settled(isRaised);
  }
}
