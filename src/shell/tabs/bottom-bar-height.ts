import { IsIos } from '@/foundation/constants';

/** What overlays above the tab bar leave free for it, in design units. */
export const BOTTOM_BAR_HEIGHT = IsIos ? 90 : 80;
