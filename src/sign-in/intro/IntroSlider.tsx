import { useEffect, useState } from 'react';
import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { useRtl } from '@/foundation/language';
import { IntroTaps } from './IntroTaps';

/** The pages are laid out anew for the other direction, after a moment without them. */
const PAUSE = 200;

/** The three pages that a person without an account sees first. */
export function IntroSlider({ openLoginModal }: { openLoginModal: () => void }) {
  const rtl = useRtl();
  const [laidOut, setLaidOut] = useState<{ rtl: boolean }>();
  useEffect(() => {
    const timer = setTimeout(() => setLaidOut({ rtl }), PAUSE);
    return () => clearTimeout(timer);
  }, [rtl]);

  const handelNextStep = () => {
    openLoginModal();
    report(signInEvents.started);
  };
  return laidOut?.rtl === rtl ? <IntroTaps handelNextStep={handelNextStep} /> : null;
}
