import { type EmailLogin, useEmailLoginRequest } from '@/server/account';
import { errorText } from '@/server/failures';
import { enter } from '@/sign-in/pager/enter';
import { useBusy } from '@/sign-in/pager/use-busy';

/** Signs an existing patient in without a code. */
export function useEmailLogin(showError: (message: string) => void) {
  const { mutate } = useEmailLoginRequest();
  const { isBusy, begin, end } = useBusy();

  const logIn = (credentials: EmailLogin) => {
    const counts = begin();
    if (!counts) return;
    mutate(credentials, {
      // The button stays busy: the host goes away in a moment.
      onSuccess: (session) => counts() && enter(session),
      onError: (failure) => {
        if (!counts()) return;
        end();
        showError(errorText(failure));
      },
    });
  };
  return { logIn, isBusy, giveUp: end };
}
