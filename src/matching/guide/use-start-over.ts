import { useEffect, useRef } from 'react';
import { report } from '@/foundation/analytics';
import { matchingEvents } from '@/foundation/analytics/events/matching';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { resetFilter } from '@/foundation/store/slices/filtration-questions';
import { type ClinicOfList } from '../routes';

const PAUSE = 300;

/** Asks the questions anew, those of the clinic where the patient came from one. */
export function useStartOver(clinic?: ClinicOfList) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  return (isTold?: 'told') => {
    // A second tap of a hasty finger.
    if (pause.current) return;
    if (isTold) report(matchingEvents.startedOver);
    dispatch(resetFilter());
    pause.current = setTimeout(() => {
      pause.current = undefined;
      // Whoever has gone on to something else meanwhile stays there.
      if (!navigation.isFocused()) return;
      if (clinic) navigation.navigate('sessions-flow-b', clinic);
      else navigation.navigate('help-filtration');
    }, PAUSE);
  };
}
