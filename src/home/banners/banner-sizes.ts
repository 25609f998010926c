import { height, maxScreenWidth, width } from '@/foundation/sizing';
import { useLiveWindow } from '@/platform/window';

/** How high the carousel is, loaded or not. In a low window its cards still fit in. */
export const BANNER_ROOM = Math.max(height(170), width(148));

export const CARD_HEIGHT = width(132);

/** The scale of the cards beside the one in the middle. */
export const SMALLER = 0.8;

/** A card is as wide on a tablet as on a phone, where it leaves room for its neighbours to peek in. */
export function useBannerSizes() {
  const window = useLiveWindow();
  const card = 0.8 * Math.min(window.width, maxScreenWidth);
  const gap = width(16);
  return {
    card,
    gap,
    /** From the middle of one card to that of the next: from the large one, and from there on. */
    step: { first: (card * (1 + SMALLER)) / 2 + gap, further: card * SMALLER + gap },
    /** How many cards to each side can come into sight with the next turn. */
    reach: window.width > 2 * card ? 3 : 2,
  };
}
