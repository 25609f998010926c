import { useEffect } from 'react';
import { useCustomInsets } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { onOpenModalNoUserLogin, useStoredUtils } from '@/foundation/store/slices/utils';
import { loadPager } from '@/sign-in/pager/SignInPager';
import { SignInSheet } from '@/sign-in/pager/SignInSheet';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';

/** Rises when a guest asks for something that needs an account. */
export function NoUserLoginModal() {
  const { isNoUserLoginModalOpen: show, noLoginUser } = useStoredUtils();
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const dispatch = useAppDispatch();
  const [isDrawn, onGone] = useDrawn(show);

  useEffect(() => {
    if (!noLoginUser) return;
    const timer = setTimeout(() => loadPager().catch(() => {}), 2000);
    return () => clearTimeout(timer);
  }, [noLoginUser]);

  if (!isDrawn) return null;
  return (
    <SignInSheet
      show={show}
      offset={ongoingCallHeaderHeight}
      // Whoever closes the prompt gives up what they were about to do.
      onClose={() => dispatch(onOpenModalNoUserLogin({ isOpenModal: false }))}
      onCloseAnimationFinished={onGone}
    />
  );
}
