import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { isIos } from '@/platform/device';
import { useChangeVerifyMethod, useResendCodeAPI, useUpdatePhoneRquest } from '@/server/account';
import { errorText } from '@/server/failures';
import { useBusy } from '@/sign-in/pager/use-busy';
import { type PagerData } from '@/sign-in/pager/use-pager-data';

/** The new code may be there before the reply, and the boxes with it. */
const BOXES_BACK_AFTER = 10_000;

interface NewCode {
  updateMode: boolean;
  /** A new code makes what was typed and said before pointless. */
  onRequest: () => void;
  showError: (message: string) => void;
}

/** Asks for another code, on the same channel or on the other one. */
export function useNewCode(pager: PagerData, { updateMode, onRequest, showError }: NewCode) {
  const { mobile, SelectedCountryCode: countryCode, isWhatsapp } = pager;
  const { mutate: resend } = useResendCodeAPI();
  const { mutate: changeMethod } = useChangeVerifyMethod();
  const { mutate: sendForUpdate } = useUpdatePhoneRquest();
  const { isBusy, begin, end } = useBusy();
  const number = { mobile, countryCode };

  const start = () => {
    const counts = begin();
    if (!counts) return undefined;
    const settle = () => counts() && end();
    setTimeout(settle, BOXES_BACK_AFTER);
    onRequest();
    return settle;
  };
  const outcome = (settle: () => void, onSent: () => void) => ({
    onSuccess: () => {
      pager.setTimerStartTime(Date.now());
      onSent();
    },
    onError: (failure: Error) => showError(errorText(failure)),
    onSettled: settle,
  });

  const handleResndCode = () => {
    const settle = start();
    if (!settle) return;
    if (updateMode) {
      sendForUpdate(
        { ...number, sendViaWhatsApp: isWhatsapp, isAndroid: !isIos },
        outcome(settle, () => {}),
      );
    } else {
      resend(
        number,
        outcome(settle, () => report(signInEvents.codeSentAgain, number)),
      );
    }
  };

  const changeVerificationMethod = () => {
    const settle = start();
    if (!settle) return;
    const sendViaWhatsApp = !isWhatsapp;
    const changed = outcome(settle, () => pager.setIsWhatsapp(sendViaWhatsApp));
    if (updateMode) sendForUpdate({ ...number, sendViaWhatsApp, isAndroid: !isIos }, changed);
    else changeMethod({ ...number, sendViaWhatsApp }, changed);
  };

  return { handleResndCode, changeVerificationMethod, isLoading: isBusy };
}
