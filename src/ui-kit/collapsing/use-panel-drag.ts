import { useEffect, useState, type WheelEvent } from 'react';
import {
  type GestureResponderHandlers,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewProps,
} from 'react-native';
import { isPhoneApp } from '@/platform/device';
import { PanelDrag, type PanelRange } from './panel-drag';

/** Goes onto the scrollable element of the panel's content, so that dragging it moves the panel. */
export interface PanelDragHandler extends GestureResponderHandlers {
  /** The content scrolls once the panel is up. */
  scrollEnabled: boolean;
  scrollEventThrottle: number;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

/** A browser's panel is moved without a finger too. */
const withoutFinger = (drag: PanelDrag): ViewProps => {
  const handlers = {
    onWheel: (event: WheelEvent) => drag.turnWheel(event.deltaY),
    onFocus: ({ target }: { target: unknown }) => {
      if ((target as Element).matches(':focus-visible')) drag.raise();
    },
  };
  return handlers;
};

export function usePanelDrag({ position, bottom, top }: PanelRange) {
  const [isRaised, setIsRaised] = useState(false);
  const [drag] = useState(() => new PanelDrag({ position, bottom, top }, setIsRaised));
  useEffect(() => {
    drag.setRange({ position, bottom, top });
  }, [drag, position, bottom, top]);

  const dragHandler: PanelDragHandler = {
    ...drag.handlers,
    scrollEnabled: isRaised,
    scrollEventThrottle: 16,
    onScroll: (event) => drag.noteScroll(event.nativeEvent.contentOffset.y),
  };
  return { drag, isRaised, dragHandler, contentHandlers: isPhoneApp ? undefined : withoutFinger(drag) };
}
