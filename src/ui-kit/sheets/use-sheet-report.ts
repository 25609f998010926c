import { useAnimatedReaction, type SharedValue } from 'react-native-reanimated';
import { BOTTOM_VALUE } from './sheet-motion';

/** The host's animated value. Without a number in it, nothing is reported. */
export type ReportHolder = SharedValue<number> | { value?: undefined };

function report(holder: ReportHolder | undefined, value: number) {
  'worklet';
  if (typeof holder?.value === 'number') (holder as SharedValue<number>).value = value;
}

/** Continuously tells the host how far the sheet is open, so that the screen behind can recede. */
export function useSheetReport(
  offset: SharedValue<number>,
  visibleHeight: number,
  openness?: ReportHolder,
  height?: ReportHolder,
) {
  useAnimatedReaction(
    () => visibleHeight - offset.get(),
    (open) => {
      report(openness, open);
      report(height, visibleHeight - BOTTOM_VALUE);
    },
  );
}
