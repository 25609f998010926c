import { useEffect, useEffectEvent, useId, useLayoutEffect } from 'react';
import { type TextProps, type ViewProps } from 'react-native';
import { type WheelInput } from './wheel-input-types';
import { ROW_HEIGHT } from './wheel-size';

const KEYS: Record<string, number> = {
  ArrowDown: 1,
  ArrowUp: -1,
  PageDown: 5,
  PageUp: -5,
  End: Infinity,
  Home: -Infinity,
};

/** What a mouse reports for one notch, in pixels and in lines. Touch pads report less, more often. */
const NOTCH = { pixels: 100, lines: 3 };

const SNAP = 'y mandatory';

/** Milliseconds. A wheel that is let go continues as far as it would get in this time. */
const RUN_ON = 150;

const rowsOf = ({ deltaY, deltaMode }: WheelEvent) => {
  if (deltaMode) return deltaY / NOTCH.lines;
  return deltaY / (Math.abs(deltaY) < NOTCH.pixels ? ROW_HEIGHT : NOTCH.pixels);
};

/**
 * Turns a wheel in a browser by keyboard, mouse wheel, clicks and dragging with the mouse. Fingers scroll it
 * by themselves. For a screen reader it is a list to choose from.
 */
export function useWheelInput({ frame, label, row, isLocked, turnTo, turnBy, onGrab }: WheelInput) {
  const id = useId();

  const onKey = useEffectEvent((event: KeyboardEvent) => {
    const rows = KEYS[event.key];
    if (!rows) return;
    event.preventDefault();
    turnBy(rows);
  });
  const onClick = useEffectEvent(({ target }: MouseEvent) => {
    const option = (target as Element).closest('[role="option"]');
    if (option) turnTo([...option.parentElement!.children].indexOf(option));
  });
  const turn = useEffectEvent((rows: number) => turnBy(rows));
  const letGo = useEffectEvent((at: number) => turnTo(at));
  const grab = useEffectEvent(() => {
    onGrab();
    return !isLocked;
  });

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    const scroller = element.firstElementChild as HTMLElement;
    const listening = new AbortController();
    const { signal } = listening;
    const listen = <Type extends keyof HTMLElementEventMap>(
      type: Type,
      listener: (event: HTMLElementEventMap[Type]) => void,
    ) => element.addEventListener(type, listener, { signal, passive: false });

    let turned = 0;
    listen('wheel', (event) => {
      event.preventDefault();
      turned += rowsOf(event);
      const rows = Math.trunc(turned);
      turned -= rows;
      if (rows) turn(rows);
    });

    let drag: { from: number; top: number; lastY: number; lastTime: number; speed: number } | undefined;
    listen('pointerdown', ({ pointerType, button, clientY, timeStamp }) => {
      const isMouse = pointerType === 'mouse';
      // Snapping would hold the rows while the mouse moves them.
      scroller.style.setProperty('scroll-snap-type', isMouse ? 'none' : SNAP);
      if (!grab() || !isMouse || button) return;
      drag = { from: clientY, top: scroller.scrollTop, lastY: clientY, lastTime: timeStamp, speed: 0 };
    });
    listen('pointermove', ({ clientY, timeStamp, pointerId }) => {
      if (!drag || (Math.abs(clientY - drag.from) < 4 && !element.hasPointerCapture(pointerId))) return;
      element.setPointerCapture(pointerId);
      const passed = Math.max(1, timeStamp - drag.lastTime);
      Object.assign(drag, { speed: (drag.lastY - clientY) / passed, lastY: clientY, lastTime: timeStamp });
      scroller.scrollTop = drag.top + drag.from - clientY;
    });
    const onRelease = ({ pointerId, timeStamp }: PointerEvent) => {
      if (drag && element.hasPointerCapture(pointerId)) {
        const speed = timeStamp - drag.lastTime < 50 ? drag.speed : 0;
        letGo(Math.round((scroller.scrollTop + speed * RUN_ON) / ROW_HEIGHT));
      }
      drag = undefined;
    };
    listen('pointerup', onRelease);
    listen('pointercancel', onRelease);
    listen('keydown', onKey);
    listen('click', onClick);
    return () => listening.abort();
  }, [frame]);

  // Set on the element, without drawing: a wheel of a hundred years turns at every frame.
  useLayoutEffect(() => {
    const option = document.getElementById(`${id}-${row}`);
    option?.setAttribute('aria-selected', 'true');
    return () => option?.setAttribute('aria-selected', 'false');
  }, [id, row]);

  // The scrolling part itself is the list, since nothing between a list and its options may take the focus.
  const scrollerProps: ViewProps & { 'aria-activedescendant': string } = {
    role: 'listbox' as ViewProps['role'],
    'aria-label': label,
    'aria-activedescendant': `${id}-${row}`,
    tabIndex: 0,
  };
  return { id, frameProps: {}, scrollerProps };
}

export const rowProps = (id: string, row: number): TextProps => ({
  role: 'option' as TextProps['role'],
  id: `${id}-${row}`,
});

export const scrolling = { scrollSnapType: SNAP, overscrollBehavior: 'contain', cursor: 'grab' } as object;
