import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { setSegmentTrack } from '@/foundation/analytics';
import { storage } from '@/foundation/storage';
import { type AuthSession, useAppDispatch } from '@/foundation/store';
import { useUserId, useVerifyCode, useVerifyCodeUpdate } from '@/server/account';
import { useUpdatePatientProfile } from '@/server/patient';
import { getCustomUniqueId } from '@/server/session';
import { useBusy } from '@/sign-in/pager/use-busy';
import { type PagerData } from '@/sign-in/pager/use-pager-data';
import { checkErrorText, isRefusal } from './check-error-text';
import { CODE_LENGTH } from './code-length';
import { enterKnownPatient, reportVerified } from './check-effects';

/** Hands a code to the server, one at a time, and carries out what follows from it. */
export function useCodeCheck(pager: PagerData, updateMode: boolean, onNext: () => void) {
  const { mobile, SelectedCountryCode: countryCode } = pager;
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const { mutate: verify } = useVerifyCode();
  const { mutate: verifyUpdate } = useVerifyCodeUpdate();
  const { mutate: saveNumber } = useUpdatePatientProfile(userId ?? '');
  const { isBusy, begin, end } = useBusy();
  const [otpCode, setOtpCode] = useState('');
  const [error, setError] = useState('');
  /** Works only once: when the new number could not be saved, only the saving is tried again. */
  const verifiedCode = useRef('');

  const fail = (failure: Error) => {
    end();
    setError(checkErrorText(failure));
    // A code that never reached the server may be right and can be sent again.
    if (isRefusal(failure)) setOtpCode('');
  };

  const onSuccessVerifyCode = (session: AuthSession) => {
    storage.delete('referralKey');
    if (!session.access_token) return fail(new Error());
    reportVerified(session, mobile);
    // The button stays busy: the host goes away in a moment.
    if (session.user.name) return enterKnownPatient(session);
    end();
    pager.setTempUser(session);
    onNext();
  };

  const onSuccessVerifyUpdateCode = (otp: string) => {
    verifiedCode.current = otp;
    saveNumber(
      { mobile, countryCode },
      {
        onSuccess: () => {
          dispatch({ type: 'update-user-info', payload: { mobile, countryCode } });
          end();
          onNext();
        },
        onError: fail,
      },
    );
  };

  const handleVerifyCode = async (otp: string) => {
    if (!begin()) return;
    setSegmentTrack('OTP Entered');
    Keyboard.dismiss();
    if (updateMode) {
      if (otp === verifiedCode.current) return onSuccessVerifyUpdateCode(otp);
      const outcome = { onSuccess: () => onSuccessVerifyUpdateCode(otp), onError: fail };
      return verifyUpdate({ mobile, countryCode, otp }, outcome);
    }
    const deviceId = (await getCustomUniqueId()) ?? undefined;
    verify(
      {
        otp,
        userType: 'patient',
        deviceToken: storage.getString('fcmToken'),
        agent: 'mobile',
        referralKey: storage.getString('referralKey'),
        mobile,
        countryCode,
        deviceId,
      },
      { onSuccess: ({ data }) => onSuccessVerifyCode(data), onError: fail },
    );
  };

  /** The last digit hands the code in. */
  const changeCode = (code: string) => {
    setOtpCode(code);
    if (code !== otpCode && code.length === CODE_LENGTH) void handleVerifyCode(code);
  };

  return { otpCode, changeCode, handleVerifyCode, isLoading: isBusy, error, setError };
}
