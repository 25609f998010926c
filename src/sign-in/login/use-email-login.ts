import { storage } from '@/foundation/storage';
import { platformName } from '@/platform/device';
import { readSession } from '@/server/account';
import { http } from '@/server/client';
import { errorText } from '@/server/failures';
import { useServerMutation } from '@/server/query';
import { enter } from '@/sign-in/pager/enter';
import { useBusy } from '@/sign-in/pager/use-busy';

type Credentials = { email: string; password: string };

async function loginByEmail({ email, password }: Credentials) {
  const { data } = await http.post<unknown>('api/patients/login', {
    email: email.trim(),
    password,
    agent: 'mobile',
    deviceToken: storage.getString('fcmToken'),
    voipToken: storage.getString('push-token'),
    deviceType: platformName,
  });
  return readSession(data);
}

/** Signs an existing patient in without a code. */
export function useEmailLogin(showError: (message: string) => void) {
  const { mutate } = useServerMutation({ mutationFn: loginByEmail });
  const { isBusy, begin, end } = useBusy();

  const logIn = (credentials: Credentials) => {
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
