import { useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { type ListPlace, type ScrollWatcher } from '@/chat-messages/list';
import { height } from '@/foundation/sizing';
import { atRest, follow, isBeyond, restOf, showsNotices } from './collapse';

/** Moves the bar above the messages as they are scrolled, without drawing anything anew. */
export function useHeaderBar() {
  /** How far it is pushed up: from 0 to its whole height. */
  const position = useSharedValue(0);
  const rowHeight = useSharedValue(height(83));
  /** The height of the notices above the oldest message. */
  const edge = useSharedValue(0);
  const drag = useSharedValue(atRest);
  const place = useSharedValue<ListPlace>({ y: 0, visible: 0, content: 0 });

  // The list attaches it once.
  const [watcher] = useState<ScrollWatcher>(() => ({
    begin: ({ y }: ListPlace) => {
      'worklet';
      drag.set({ ...atRest, noScroll: drag.get().noScroll, prevY: y, prevValue: position.get() });
    },
    move: (next: ListPlace) => {
      'worklet';
      place.set(next);
      if (isBeyond(next) || drag.get().noScroll) return;
      const moved = follow(drag.get(), next, { rowHeight: rowHeight.get(), edge: edge.get() });
      drag.set(moved.drag);
      position.set(moved.position);
    },
    end: () => {
      'worklet';
      position.set(withTiming(restOf(drag.get(), position.get(), rowHeight.get())));
    },
    glide: (begin: ListPlace) => {
      'worklet';
      drag.set({ ...drag.get(), noScroll: isBeyond(begin) });
    },
    rest: () => {
      'worklet';
      drag.set({ ...drag.get(), noScroll: false });
    },
    settle: ({ visible, content }) => {
      'worklet';
      place.set({ ...place.get(), visible, content });
      if (showsNotices(place.get(), edge.get())) position.set(rowHeight.get());
    },
  }));

  const setEdge = (noticesHeight: number) => {
    edge.set(noticesHeight);
    if (showsNotices(place.get(), noticesHeight)) position.set(rowHeight.get());
  };
  return { position, rowHeight, setEdge, watcher };
}

export type HeaderBar = ReturnType<typeof useHeaderBar>;
