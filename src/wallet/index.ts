import { lazySheet } from '@/foundation/lazy';

/** Sends money to a friend in a sheet over the screen that opens it. */
export const GiftModal = lazySheet(async () => ({ default: (await import('./gift/GiftModal')).GiftModal }));
