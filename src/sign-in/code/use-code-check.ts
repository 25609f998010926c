import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { report, segmentClient, webengage } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { useUserId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { type AuthSession } from '@/foundation/store';
import { say } from '@/platform/aloud';
import { supportMessaging } from '@/platform/sinks';
import { useVerifyCode, useVerifyCodeUpdate } from '@/server/account';
import { updateStoredPatient, useUpdatePatientProfile } from '@/server/patient';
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

/** Sends a code to the server, one at a time, and does what follows from the reply. */
export function useCodeCheck(pager: PagerData, { isActive, updateMode, onNext }: CodePage) {
  const { mobile, SelectedCountryCode: countryCode } = pager;
  const userId = useUserId();
  const { mutate: verify } = useVerifyCode();
  const { mutate: verifyUpdate } = useVerifyCodeUpdate();
  const { mutateAsync: saveNumber } = useUpdatePatientProfile(userId ?? '');
  const { isBusy, begin, end } = useBusy();
  const [otpCode, setOtpCode] = useState('');
  const [error, setError] = useState('');
  /** The accepted code, which works only once. If saving the new number fails, only that is tried again. */
  const verifiedCode = useRef('');
  const checkedCode = useRef('');
  /** What follows a right code. If the patient has gone back to the number, it happens when they return. */
  const [goOn, setGoOn] = useState<() => void>();
  useEffect(() => {
    if (isActive) goOn?.();
  }, [isActive, goOn]);

  const fail = (failure: Error) => {
    end();
    const text = checkErrorText(failure);
    setError(text);
    // The line below the boxes stays as it is when the next code is wrong, too, and says nothing then.
    say(text);
    // A code that never reached the server may be right, so it stays and can be sent again.
    if (isWrongCode(failure)) setOtpCode('');
  };

  const onSuccessVerifyCode = (session: AuthSession) => {
    storage.delete('referralKey');
    if (!session.access_token) return fail(new Error());
    reportVerified(session, mobile);
    // The button stays busy, since the host closes in a moment.
    if (session.user.name) return setGoOn(() => () => enterKnownPatient(session));
    end();
    // The reply may leave out the number.
    pager.setTempUser({ ...session, user: { ...session.user, mobile, countryCode } });
    setGoOn(() => onNext);
  };

  const onSuccessVerifyUpdateCode = (otp: string) => {
    verifiedCode.current = otp;
    // The new number counts also for a patient who has closed the sheet meanwhile.
    void saveNumber({ mobile, countryCode }).then(() => {
      updateStoredPatient(userId ?? '', { mobile, countryCode });
      end();
      setGoOn(() => onNext);
    }, fail);
  };

  const handleVerifyCode = async (otp: string) => {
    // If the check of a code never ends, another code can still be sent.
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

  /** The last digit also sends the code. */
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

/** Signs in a patient who has a profile. The session's upkeep tells the engagement service the rest. */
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
