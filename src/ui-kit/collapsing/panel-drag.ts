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
      this.start = this.within(this.range.position.get());
    },
    onPanResponderMove: (_event, { dy }) => this.range.position.set(this.within(this.start - dy)),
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

  private within(value: number) {
    return Math.min(this.range.top, Math.max(this.range.bottom, value));
  }

  private takes({ dx, dy }: PanResponderGestureState) {
    if (Math.abs(dy) <= THRESHOLD || Math.abs(dy) < Math.abs(dx)) return false;
    return !this.isRaised || (dy > 0 && this.scrolled <= 0);
  }

  private release({ dy, vy }: PanResponderGestureState) {
    const { position, top, bottom } = this.range;
    const isFlick = Math.abs(vy) > FLICK;
    this.isRaised = isFlick ? vy < 0 : this.within(this.start - dy) > (top + bottom) / 2;
    position.set(withSpring(this.isRaised ? top : bottom, settling));
    this.settled(this.isRaised);
  }
}
