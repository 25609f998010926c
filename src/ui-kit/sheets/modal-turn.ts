import { createContext, use, useLayoutEffect, useRef, useState } from 'react';
import { isIos } from '@/platform/device';

type Place = 'window' | 'top-layer';

/**
 * Tells a window where it belongs, once it can be shown. One that was already a window of the system stays
 * one, and waits. Returns a function to be called when it closes or is hidden.
 */
type Presenter = (tell: (place: Place) => void, isWindow: boolean) => (() => void) | undefined;

/** Milliseconds in which a window that was removed may still be there. */
const LEAVING = 100;

function makePresenter(): Presenter {
  let isTaken = false;
  let leftAt = 0;
  return (tell, isWindow) => {
    if (isTaken && !isWindow) {
      tell('top-layer');
      return undefined;
    }
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOurs = false;
    const show = () => {
      const wait = isTaken && !isOurs ? LEAVING : leftAt + LEAVING - Date.now();
      isOurs ||= !isTaken;
      isTaken = true;
      if (wait > 0) timer = setTimeout(show, wait);
      else tell('window');
    };
    show();
    return () => {
      clearTimeout(timer);
      if (!isOurs) return;
      isTaken = false;
      leftAt = Date.now();
    };
  };
}

/** In the top layer no window of the system can be shown. */
const topLayer: Presenter = (tell) => void tell('top-layer');

export const PresenterContext = createContext(makePresenter());

/**
 * iPhones show one window over the app, and one over each window. They silently drop a second one, so it
 * belongs in the top layer. `presenter` is for the windows inside this one. A window that is hidden with its
 * screen gives up its turn, and gets `hasTurn` again when it can return.
 */
export function useModalTurn(isInFront: boolean) {
  const ask = use(PresenterContext);
  const [ofWindow] = useState(() => makePresenter());
  const [place, setPlace] = useState<Place | undefined>(isIos ? undefined : 'window');
  const [hasTurn, setHasTurn] = useState(!isIos);
  const given = useRef<Place>(undefined);
  useLayoutEffect(() => {
    if (!isIos || !isInFront || given.current === 'top-layer') return undefined;
    const leave = ask((next) => {
      given.current = next;
      setPlace(next);
      setHasTurn(true);
    }, given.current === 'window');
    return () => {
      leave?.();
      setHasTurn(false);
    };
  }, [ask, isInFront]);
  return { place, hasTurn, presenter: place === 'top-layer' ? topLayer : ofWindow };
}
