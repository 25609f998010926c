import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { KSA_CODE } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { storage } from '@/foundation/storage';
import { strings } from '@/foundation/strings';
import { isIos, platformName } from '@/platform/device';
import { type EmailLogin, useEmailLoginRequest, useLogin, useUpdatePhoneRquest } from '@/server/account';
import { errorText } from '@/server/failures';
import { getCustomUniqueId } from '@/server/session';
import { type Country } from '@/sign-in/countries/country';
import { useBusy } from '@/sign-in/pager/use-busy';
import { enter } from '../pager/enter';
import { type PagerData } from '../pager/OnBoardingModalsContent';
import { isPossibleNumber, nationalNumber } from './national-number';

/** Milliseconds in which no new code is asked for the same number: the last one may still be on its way. */
const SAME_CODE_FOR = 120_000;

type Form = {
  country: Country;
  /** The digits in the phone field. */
  phone: string;
  updateMode: boolean;
  chooseChannel: () => void;
  showError: (message: string, isNumberWrong?: boolean) => void;
  onNext: () => void;
};

/** Checks the number and asks for a code. */
export function useCodeRequest(pager: PagerData, form: Form) {
  const { country, phone, showError, onNext } = form;
  const language = useLang();
  const { mutate: signIn } = useLogin();
  const { mutate: changeNumber } = useUpdatePhoneRquest();
  const { isBusy, begin, end } = useBusy();

  const send = async (number: { mobile: string; countryCode: string; sendViaWhatsApp: boolean }) => {
    const counts = begin();
    if (!counts) return;
    const deviceId = (await getCustomUniqueId()) ?? 'unknown';
    if (!counts()) return;
    report(signInEvents.numberSent, number);
    const outcome = {
      onSuccess: () => {
        if (!counts()) return;
        end();
        pager.setIsWhatsapp(number.sendViaWhatsApp);
        pager.setTimerStartTime(Date.now());
        pager.setMobile(number.mobile);
        pager.setSelectedCountryCode(number.countryCode);
        onNext();
      },
      onError: (failure: Error) => {
        if (!counts()) return;
        end();
        showError(errorText(failure));
      },
    };
    if (form.updateMode) return changeNumber({ ...number, isAndroid: !isIos }, outcome);
    const voipToken = storage.getString('push-token');
    signIn(
      {
        ...number,
        authMethod: 'regular',
        userType: 'patient',
        token: voipToken,
        voipToken,
        deviceType: platformName,
        deviceToken: storage.getString('fcmToken'),
        language,
        deviceId,
      },
      outcome,
    );
  };

  /** `chosenChannel` is set if the patient has just chosen one. */
  const requestCode = (chosenChannel?: boolean) => {
    if (isBusy) return;
    if (!phone) return showError(strings.PhoneRequired, true);
    const countryCode = country.callingCode[0] ?? '';
    const mobile = nationalNumber(phone, country);
    if (!isPossibleNumber(mobile, country)) {
      report(signInEvents.numberRefused, { mobile, countryCode });
      return showError(strings.WrongNUmberEnterValidOne, true);
    }
    // Saudi numbers get their code on the usual channel. For others the patient has to choose one.
    if (chosenChannel === undefined && countryCode !== KSA_CODE) return form.chooseChannel();

    const isSent = countryCode + mobile === pager.number && pager.timerStartTime !== undefined;
    if (isSent && pager.timerStartTime! + SAME_CODE_FOR > Date.now()) return onNext();
    void send({ mobile, countryCode, sendViaWhatsApp: chosenChannel ?? pager.isWhatsapp });
  };

  return { requestCode, isBusy, giveUp: end };
}

/** Signs an existing patient in without a code. */
export function useEmailLogin(showError: (message: string) => void) {
  const { mutate } = useEmailLoginRequest();
  const { isBusy, begin, end } = useBusy();

  const logIn = (credentials: EmailLogin) => {
    const counts = begin();
    if (!counts) return;
    mutate(credentials, {
      // The button stays busy, since the host closes in a moment.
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
