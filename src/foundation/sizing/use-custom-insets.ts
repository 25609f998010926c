import { createContext, use, useEffect, useState } from 'react';
import { useAppSelector } from '@/foundation/store';
import { getInitialOrientation, onOrientation } from '@/platform/window';
import { height } from './scale';

/** The device's insets. Without the navigation root around it, a piece has none. */
export const SafeAreaContext = createContext({ top: 0, bottom: 0, left: 0, right: 0 });

/** Whether this stands in a sheet that keeps clear of the lower edge by itself. Its contents needn't do so again. */
export const InSheetContext = createContext(false);

function useOrientation() {
  const [orientation, setOrientation] = useState(getInitialOrientation);
  useEffect(
    () =>
      onOrientation((next) => {
        if (next && next !== 'UNKNOWN') setOrientation(next);
      }),
    [],
  );
  return orientation;
}

/**
 * The safe-area insets, with room at the top for the bar of an ongoing call or meeting. The bar itself ignores
 * that room, so that it sits right under the status bar.
 */
export function useCustomInsets(ignoreCallBar = false) {
  const { top: statusTop, bottom: edge, left, right } = use(SafeAreaContext);
  const isInSheet = use(InSheetContext);
  const isCallHeld = useAppSelector((state) => state.callAppointment.appointment !== null);
  const isMeetingHeld = useAppSelector((state) => state.eventMeeting.show);
  const orientation = useOrientation();

  const hasBar = isCallHeld || isMeetingHeld;
  const topBelowBar = statusTop + height(52);
  return {
    // The side that holds the camera turns with the device; the other one needs no room.
    left: orientation === 'LANDSCAPE-RIGHT' ? 0 : left,
    right: orientation === 'LANDSCAPE-LEFT' ? 0 : right,
    bottom: isInSheet ? 0 : edge,
    /** For the sheets themselves, which may be opened from within another one. */
    edge,
    top: hasBar && !ignoreCallBar ? topBelowBar : statusTop,
    ongoingCallHeaderHeight: hasBar ? topBelowBar : 0,
  };
}
