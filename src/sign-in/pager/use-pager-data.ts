import { useState } from 'react';
import { type AuthSession } from '@/foundation/store';

/** What passes between the pages. It lasts as long as its host is open, so that every opening starts afresh. */
export function usePagerData() {
  const [mobile, setMobile] = useState('');
  const [SelectedCountryCode, setSelectedCountryCode] = useState('966');
  /** Calling code and national number as last sent. */
  const number = mobile && SelectedCountryCode + mobile;
  /** The code comes by WhatsApp, not by text message. */
  const [isWhatsapp, setIsWhatsapp] = useState(false);
  /** When the last code was asked for. */
  const [timerStartTime, setTimerStartTime] = useState<number>();
  const [isEmailLogin, setIsEmailLogin] = useState(false);
  /** A new patient whose number is verified and whose profile is still to come. */
  const [tempUser, setTempUser] = useState<AuthSession>();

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
