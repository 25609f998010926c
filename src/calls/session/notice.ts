import { makeWatched } from '@/platform/watched';

export type CallNotice = {
  show: boolean;
  name: string;
  message: string;
  hideIcon?: boolean;
  /** What the patient can do about it; in place of closing the notice. */
  tryAgain?: () => void;
};

const HIDDEN: CallNotice = { show: false, name: '', message: '' };
const SHOWN_FOR = 2500;

/** What the banner over a call or meeting says. */
export const callNotice = makeWatched(HIDDEN);

let timer: ReturnType<typeof setTimeout> | undefined;

export function hideCallNotice() {
  clearTimeout(timer);
  callNotice.set(HIDDEN);
}

/** The newest one replaces the others, and stays its whole time; for ever means until it is closed. */
export function showCallNotice(notice: Partial<Omit<CallNotice, 'show'>>, milliseconds = SHOWN_FOR) {
  clearTimeout(timer);
  callNotice.set({ ...HIDDEN, ...notice, show: true });
  if (milliseconds !== Infinity) timer = setTimeout(hideCallNotice, milliseconds);
}
