import { setSegmentTrack } from '@/foundation/analytics';
import { isIos } from '@/platform/device';
import { useChangeVerifyMethod, useResendCodeAPI, useUpdatePhoneRquest } from '@/server/account';
import { errorText } from '@/server/failures';
import { useBusy } from '@/sign-in/pager/use-busy';
import { type PagerData } from '@/sign-in/pager/use-pager-data';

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

  const outcome = (onSent: () => void) => ({
    onSuccess: () => {
      pager.setTimerStartTime(Date.now());
      onSent();
    },
    onError: (failure: Error) => showError(errorText(failure)),
    onSettled: end,
  });

  const handleResndCode = () => {
    if (!begin()) return;
    onRequest();
    if (updateMode) {
      sendForUpdate(
        { ...number, sendViaWhatsApp: isWhatsapp, isAndroid: !isIos },
        outcome(() => {}),
      );
    } else {
      resend(
        number,
        outcome(() => setSegmentTrack('resend_verify_code', number)),
      );
    }
  };

  const changeVerificationMethod = () => {
    if (!begin()) return;
    onRequest();
    const sendViaWhatsApp = !isWhatsapp;
    const changed = outcome(() => pager.setIsWhatsapp(sendViaWhatsApp));
    if (updateMode) sendForUpdate({ ...number, sendViaWhatsApp, isAndroid: !isIos }, changed);
    else changeMethod({ ...number, sendViaWhatsApp }, changed);
  };

  return { handleResndCode, changeVerificationMethod, isLoading: isBusy };
}
