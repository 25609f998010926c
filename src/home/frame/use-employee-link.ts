import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { navigate } from '@/foundation/navigation';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { store, useAppDispatch, useAppSelector } from '@/foundation/store';
import { setDeepLinkingBusinessEmployeeMagicToken, useStoredUtils } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { verifyEmployeeTokenApi } from '@/server/business';
import { errorText, gotNoReply } from '@/server/failures';
import { updateStoredPatient } from '@/server/patient';
import { withAccount } from '@/shared/guest-step';
import { goHome } from './go-home';

const patientId = () => store.getState().auth.user?.user?.id;

/**
 * A company's link makes its employees members and leads to the company's consultants. Each token is checked once;
 * only one that got no answer waits for the next visit or the connection.
 */
export function useEmployeeLink(showError: (message?: string) => void) {
  const dispatch = useAppDispatch();
  const navigation = useRootNavigation();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const { businessEmployeeMagicToken: token } = useStoredUtils();
  const [isBusy, setBusy] = useState(false);
  const running = useRef('');
  const keep = (kept: string) => dispatch(setDeepLinkingBusinessEmployeeMagicToken(kept));

  const arrive = useEffectEvent(() => {
    goHome();
    if (!patientId()) {
      keep('');
      // Whoever closes the sign-in gives the link up.
      withAccount(() => keep(token));
    } else if (!isConnected) showError(strings.makeSureYourConnected);
  });
  useEffect(() => {
    if (token) arrive();
  }, [token]);

  const checkBusinessEmployeeMagicToken = async () => {
    const id = patientId();
    if (!id || running.current === token) return;
    running.current = token;
    setBusy(true);
    try {
      const companyId = await verifyEmployeeTokenApi(token);
      keep('');
      if (companyId) {
        updateStoredPatient(id, { company: companyId, halvioBusinessVerified: true });
        if (navigation.isFocused()) {
          navigate('new-consultants-screen', { isCompanyConsultants: true, companyId });
        }
      } else showError();
    } catch (failure) {
      if (!gotNoReply(failure)) keep('');
      showError(errorText(failure));
    } finally {
      running.current = '';
      setBusy(false);
    }
  };
  useWhenInFront(() => {
    if (token && isConnected) void checkBusinessEmployeeMagicToken();
  }, [token, isConnected]);

  return isBusy;
}
