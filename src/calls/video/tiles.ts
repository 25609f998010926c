import { corner } from '@/foundation/look';
import { height, widthWithFloor as width } from '@/foundation/sizing';

export type TileType = 'consultant' | 'patient' | 'guest';

type Size = { width: number; height: number };

export type Placing = {
  type: TileType;
  /** Whose tile is the large one. */
  selected: TileType;
  hasVideo: boolean;
  hasGuest: boolean;
  /** The large picture shows whole, not cut to the screen. */
  isFramed: boolean;
  window: Size;
  /** The grid's own bottom, from the top of the screen. */
  bottom: number;
  /** The height of the status bar. */
  top: number;
};

const SMALL = { width: width(183), height: height(208) };
/** Above the buttons. */
const ABOVE_BOTTOM = height(230);
const EDGE = width(16);
const WAITING = { width: width(196), height: height(253) };

function framed({ window, bottom, top }: Placing) {
  const from = top + height(80);
  // A window that lies flat is wider than what fits above the small tiles.
  const room = bottom - ABOVE_BOTTOM - SMALL.height - EDGE - from;
  const wide = Math.min(window.width - 2 * EDGE, (Math.max(room, SMALL.height) * 4) / 3);
  return { left: (window.width - wide) / 2, top: from, width: wide, height: (wide * 3) / 4 };
}

/** Where a tile stands. All of its numbers are there at any time, so that it can glide to another place. */
export function frameOf(placing: Placing) {
  const { type, selected, hasVideo, hasGuest, isFramed, window, bottom, top } = placing;
  if (type === selected) {
    if (!hasVideo) {
      const left = (window.width - WAITING.width) / 2;
      return { left, top: top + height(80), ...WAITING, borderRadius: 10, zIndex: 1 };
    }
    if (isFramed) return { ...framed(placing), borderRadius: corner.box, zIndex: 1 };
    return { left: 0, top: 0, ...window, borderRadius: 0, zIndex: 1 };
  }
  const isLeft = type === 'patient' || (type === 'guest' && selected === 'patient');
  const side = isLeft ? EDGE : window.width - EDGE - SMALL.width;
  return {
    ...SMALL,
    // In the middle of a window that lies flat it would cover the other one's face.
    left: hasGuest || window.width > window.height ? side : (window.width - SMALL.width) / 2,
    top: bottom - ABOVE_BOTTOM - SMALL.height,
    borderRadius: corner.box,
    zIndex: 2,
  };
}
