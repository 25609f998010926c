import { useAfter } from '@/foundation/here';
import { useCustomInsets } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { onOpenModalNoUserLogin, useStoredUtils } from '@/foundation/store/slices/utils';
import { loadPager } from '@/sign-in/pager/SignInPager';
import { SignInSheet } from '@/sign-in/pager/SignInSheet';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';

/** Opens when a guest asks for something that needs an account. */
export function NoUserLoginModal() {
  const { isNoUserLoginModalOpen: show, noLoginUser } = useStoredUtils();
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const dispatch = useAppDispatch();
  // Closing it cancels what the guest wanted to do.
  const onClose = () => dispatch(onOpenModalNoUserLogin({ isOpenModal: false }));
  const opened = useOpenedSheet({ show, onClose });
  useAfter(noLoginUser ? 2000 : undefined, () => void loadPager().catch(() => {}));
  if (!opened) return null;
  return (
    <SignInSheet
      {...{ show, onClose }}
      offset={ongoingCallHeaderHeight}
      onCloseAnimationFinished={opened.onCloseAnimationFinished}
    />
  );
}
