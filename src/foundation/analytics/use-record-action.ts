import { useRef } from 'react';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { recordAction, sessionRecorder } from './session-recorder';

/**
 * `recordAction` for a press that leads to another screen, which ends the recording when it is left. A
 * patient who comes back before that screen is there would go on being recorded, so it ends here as well.
 */
export function useRecordAction() {
  const hasBegun = useRef(false);
  useWhenInFront(() => {
    if (hasBegun.current) sessionRecorder.shutdown();
    hasBegun.current = false;
  });
  return (...action: Parameters<typeof recordAction>) => {
    hasBegun.current = true;
    void recordAction(...action);
  };
}
