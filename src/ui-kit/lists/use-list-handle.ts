import { useImperativeHandle, type Ref, type RefObject } from 'react';
import { type ListHandle } from './list-types';

interface Options {
  scroller: HTMLElement | null;
  rowsFrame: RefObject<HTMLElement | null>;
  columns: number;
  /** Rows that are far away are not drawn. */
  isLong: boolean;
}

/** The rows stand in frames within the frame. */
export const rowIn = (frame: HTMLElement, line: number) =>
  frame.querySelectorAll<HTMLElement>(':scope > * > *')[line];

/** Lets the screen scroll its list. */
export function useListHandle(
  ref: Ref<ListHandle> | undefined,
  { scroller, rowsFrame, columns, isLong }: Options,
) {
  useImperativeHandle(ref, () => {
    const scrollTo = (top: number, isAnimated = true) => {
      if (!scroller) return;
      // On a long way all rows would be drawn in passing, and their heights would move the aim.
      const isFar = isLong && Math.abs(top - scroller.scrollTop) > 2 * scroller.clientHeight;
      // Not `scrollTo`: the platform puts its own, with other arguments, over that of the element.
      scroller.scroll({ top, behavior: isAnimated && !isFar ? 'smooth' : 'instant' });
    };
    return {
      scrollToOffset: ({ offset, animated }) => scrollTo(offset, animated ?? true),
      scrollToEnd: (options) => scrollTo(scroller?.scrollHeight ?? 0, options?.animated ?? true),
      scrollToIndex: ({ index, animated, viewOffset = 0, viewPosition = 0 }) => {
        const row = rowsFrame.current && rowIn(rowsFrame.current, Math.floor(index / columns));
        if (!scroller || !row) return;
        const below = row.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
        const spare = (scroller.clientHeight - row.clientHeight) * viewPosition;
        scrollTo(scroller.scrollTop + below - viewOffset - spare, animated ?? true);
      },
      getScrollableNode: () => scroller,
      flashScrollIndicators: () => {},
    };
  });
}
