import { type AuthSession } from '@/foundation/store';
import { useKeptState } from './kept-state';

/** What passes between the pages. It lasts as long as its host is open, so that every opening starts afresh. */
export function usePagerData() {
  const [mobile, setMobile] = useKeptState('mobile', '');
  const [SelectedCountryCode, setSelectedCountryCode] = useKeptState('calling code', '966');
  /** Calling code and national number as last sent. */
  const number = mobile && SelectedCountryCode + mobile;
  /** The code comes by WhatsApp, not by text message. */
  const [isWhatsapp, setIsWhatsapp] = useKeptState('by WhatsApp', false);
  /** When the last code was asked for. */
  const [timerStartTime, setTimerStartTime] = useKeptState<number | undefined>('sent at', undefined);
  const [isEmailLogin, setIsEmailLogin] = useKeptState('by e-mail', false);
  /** A new patient whose number is verified and whose profile is still to come. */
  const [tempUser, setTempUser] = useKeptState<AuthSession | undefined>('new patient', undefined);

  return {
    number,
    mobile,
    setMobile,
    SelectedCountryCode,
    setSelectedCountryCode,
    isWhatsapp,
    setIsWhatsapp,
    timerStartTime,
    setTimerStartTime,
    isEmailLogin,
    setIsEmailLogin,
    tempUser,
    setTempUser,
  };
}

export type PagerData = ReturnType<typeof usePagerData>;
