import { createContext, use, useLayoutEffect, useRef, useState } from 'react';
import { useAfter } from '@/foundation/here';
import { isIos } from '@/platform/device';
import { useIsSystemSheetOpen } from '@/platform/top-layer/system-sheet';

type Place = 'window' | 'top-layer';

/**
 * Tells a window where it belongs, once it can be shown. One that was already a window of the system stays
 * one, and waits. Returns a function to be called when it closes or is hidden.
 */
type Presenter = (tell: (place: Place) => void, isWindow: boolean) => (() => void) | undefined;

/** Milliseconds in which a window that was removed may still be there. */
const LEAVING = 100;

/** Milliseconds in which a choice of photos, or whatever else the system had opened, may still slide away. */
const SLIDING = 500;

function makePresenter(tellTaken?: (isTaken: boolean) => void): Presenter {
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
      tellTaken?.(true);
      if (wait > 0) timer = setTimeout(show, wait);
      else tell('window');
    };
    show();
    return () => {
      clearTimeout(timer);
      if (!isOurs) return;
      isTaken = false;
      leftAt = Date.now();
      tellTaken?.(false);
    };
  };
}

/** In the top layer no window of the system can be shown. */
const topLayer: Presenter = (tell) => void tell('top-layer');

export const PresenterContext = createContext(makePresenter());

/**
 * If an iPhone is told to hide a window, it only closes what lies over that window, which then stays over
 * everything and takes all touches. So a covered window stays in front until it is free. A new one that the iPhone
 * would drop, because it has opened something itself, waits as well.
 */
function useFreeToChange(isWanted: boolean, holdsWindow: boolean) {
  const isSystemOver = useIsSystemSheetOpen();
  const [isCovered, setIsCovered] = useState(false);
  const [isInFront, setIsInFront] = useState(isWanted && !(isIos && isSystemOver));
  // A failure can open a window within a hidden one. If that waited for it, neither would ever be seen.
  const isOver = isSystemOver || (isInFront && holdsWindow);
  if (isOver && !isCovered) setIsCovered(true);
  useAfter(isCovered && !isOver ? SLIDING : undefined, () => setIsCovered(false));
  const mustWait = isIos && (isOver || isCovered);
  if (isInFront !== isWanted && !mustWait) setIsInFront(isWanted);
  return isInFront;
}

/**
 * iPhones show one window over the app, and one over each window. They silently drop a second one, so it
 * belongs in the top layer. `presenter` is for the windows inside this one. A window that is hidden with its
 * screen gives up its turn, and gets `hasTurn` again when it can return.
 */
export function useModalTurn(isWanted: boolean) {
  const ask = use(PresenterContext);
  const [holdsWindow, setHoldsWindow] = useState(false);
  const [ofWindow] = useState(() => makePresenter(setHoldsWindow));
  const isInFront = useFreeToChange(isWanted, holdsWindow);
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
  return { isInFront, place, hasTurn, presenter: place === 'top-layer' ? topLayer : ofWindow };
}
