import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { useAddFav, useRemoveFav } from '@/server/consultants';
import { closeGap, type Markable, showMark } from './show-mark';

type Change = {
  /** What the server has. */
  before: boolean;
  timer: ReturnType<typeof setTimeout>;
  send: () => void;
};

/** Kept by item and not in the hearts: a press still counts after its card or screen has gone. */
const waiting = new Map<string, Change>();
const onTheirWay = new Set<string>();

// The app may be ended in the background, before the change is sent.
AppState.addEventListener('change', (state) => {
  if (state !== 'active') [...waiting.values()].forEach(({ send }) => send());
});

interface Marking {
  /** Milliseconds in which further presses still change what is sent. */
  wait: number;
  /**
   * Called when the mark couldn't be saved, and shows again what it was. If the heart has gone by then, an
   * alert says so.
   */
  onError?: () => void;
}

/**
 * Marks an item as a favourite or removes the mark. It shows at once, and is sent when no more presses
 * follow. While it is being sent, further presses don't count.
 */
export function useMark(item: Markable, { wait, onError }: Marking) {
  const add = useAddFav();
  const remove = useRemoveFav();
  const { itemType, itemId } = item;
  const key = `${itemType} ${itemId}`;
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  const save = async (isFav: boolean, before: boolean) => {
    onTheirWay.add(key);
    try {
      await (isFav ? add : remove).mutateAsync({ itemType, itemId });
      // A list may have loaded meanwhile, from before the server knew.
      showMark(item, isFav);
      if (!isFav) closeGap(itemType);
    } catch {
      showMark(item, before);
      if (isHere.current) onError?.();
      else if (store.getState().auth.user) showAlert(strings.someThingWentWrong);
    } finally {
      onTheirWay.delete(key);
    }
  };

  return (isFav: boolean) => {
    if (onTheirWay.has(key)) return false;
    const earlier = waiting.get(key);
    clearTimeout(earlier?.timer);
    const before = earlier?.before ?? !isFav;
    const send = () => {
      clearTimeout(waiting.get(key)?.timer);
      waiting.delete(key);
      void save(isFav, before);
    };
    waiting.set(key, { before, send, timer: setTimeout(send, wait) });
    showMark(item, isFav);
    return true;
  };
}
