import { lazySheet } from '@/foundation/lazy';

/** Few patients still have to verify their identity, so its sheet loads when it opens. */
export const VerifyIdModalV2 = lazySheet(async () => {
  const { VerifyIdModalV2: Modal } = await import('@/sign-in/identity/VerifyIdModalV2');
  return { default: Modal };
});
