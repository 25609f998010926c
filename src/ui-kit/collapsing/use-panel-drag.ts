import { useEffect, useState } from 'react';
import {
  type GestureResponderHandlers,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { PanelDrag, type PanelRange } from './panel-drag';

/** Goes onto the scrollable element of the panel's content, so that dragging it moves the panel. */
export interface PanelDragHandler extends GestureResponderHandlers {
  /** The content scrolls once the panel is up. */
  scrollEnabled: boolean;
  scrollEventThrottle: number;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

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
  return { stripHandlers: drag.handlers, dragHandler };
}
