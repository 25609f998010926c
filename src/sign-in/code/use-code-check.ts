import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { report, segmentClient, webengage } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { useUserId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { type AuthSession, useAppDispatch } from '@/foundation/store';
import { supportMessaging } from '@/platform/sinks';
import { useVerifyCode, useVerifyCodeUpdate } from '@/server/account';
import { useUpdatePatientProfile } from '@/server/patient';
import { getCustomUniqueId } from '@/server/session';
import { useBusy } from '@/sign-in/pager/use-busy';
import { enter } from '../pager/enter';
import { type PagerData } from '../pager/OnBoardingModalsContent';
import { checkErrorText, isWrongCode } from './check-error-text';
import { CODE_LENGTH } from './CodeBoxes';

interface CodePage {
  /** The page is in view. */
  isActive: boolean;
  updateMode: boolean;
  onNext: () => void;
}

/** Hands a code to the server, one at a time, and carries out what follows from it. */
export function useCodeCheck(pager: PagerData, { isActive, updateMode, onNext }: CodePage) {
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
  const checkedCode = useRef('');
  /** Where a right code leads. After going back to the number, the patient gets there on returning. */
  const [goOn, setGoOn] = useState<() => void>();
  useEffect(() => {
    if (isActive) goOn?.();
  }, [isActive, goOn]);

  const fail = (failure: Error) => {
    end();
    setError(checkErrorText(failure));
    // A code that never reached the server may be right and can be sent again.
    if (isWrongCode(failure)) setOtpCode('');
  };

  const onSuccessVerifyCode = (session: AuthSession) => {
    storage.delete('referralKey');
    if (!session.access_token) return fail(new Error());
    reportVerified(session, mobile);
    // The button stays busy: the host goes away in a moment.
    if (session.user.name) return setGoOn(() => () => enterKnownPatient(session));
    end();
    // The reply needn't repeat the number that it is about.
    pager.setTempUser({ ...session, user: { ...session.user, mobile, countryCode } });
    setGoOn(() => onNext);
  };

  const onSuccessVerifyUpdateCode = (otp: string) => {
    verifiedCode.current = otp;
    saveNumber(
      { mobile, countryCode },
      {
        onSuccess: () => {
          dispatch({ type: 'update-user-info', payload: { mobile, countryCode } });
          end();
          setGoOn(() => onNext);
        },
        onError: fail,
      },
    );
  };

  const handleVerifyCode = async (otp: string) => {
    // The check of one code may not come to an end; another code can still be handed in.
    if (otp !== checkedCode.current) end();
    const counts = begin();
    if (!counts) return;
    checkedCode.current = otp;
    const onError = (failure: Error) => counts() && fail(failure);
    report(signInEvents.codeEntered);
    Keyboard.dismiss();
    if (updateMode) {
      if (otp === verifiedCode.current) return onSuccessVerifyUpdateCode(otp);
      const outcome = { onSuccess: () => counts() && onSuccessVerifyUpdateCode(otp), onError };
      return verifyUpdate({ mobile, countryCode, otp }, outcome);
    }
    const deviceId = (await getCustomUniqueId()) ?? undefined;
    if (!counts()) return;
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
      { onSuccess: ({ data }) => counts() && onSuccessVerifyCode(data), onError },
    );
  };

  /** The last digit hands the code in. */
  const changeCode = (code: string) => {
    setOtpCode(code);
    if (code !== otpCode && code.length === CODE_LENGTH) void handleVerifyCode(code);
  };

  return { otpCode, changeCode, handleVerifyCode, isLoading: isBusy, giveUp: end, error, setError };
}

/** A number is verified; its owner may be a patient already or become one on the next page. */
function reportVerified({ user }: AuthSession, mobile: string) {
  report(signInEvents.codeVerified, { mobile });
  if (!user.id) return;
  supportMessaging.loginUserWithUserAttributes({ userId: user.id });
  supportMessaging.updateUser({ customAttributes: { country: user.country ?? null } });
}

/** Signs in a patient who has a profile. What else the engagement service learns comes from the session's upkeep. */
function enterKnownPatient(session: AuthSession) {
  const { id, name } = session.user;
  if (id) {
    webengage.user.login(id);
    storage.set('myUserId', id);
  }
  supportMessaging.updateUser({ name });
  enter(session);
  segmentClient.identify(`patient:${id}`, { name, user_id: id });
  report(signInEvents.signedIn);
}
