import { useEffect } from 'react';
import { useAfter } from '@/foundation/here';
import { useAppDispatch } from '@/foundation/store';
import { setIsFirstLogin } from '@/foundation/store/slices/utils';
import { useMainClinics } from '@/server/consultants';
import { useBannersGuide } from '@/server/home';
import { useTour } from '@/shared/tour/tour';
import { useWindowTurn } from '@/shared/window-queue/window-queue';
import { useHostFocused } from '@/ui-kit/sheets/use-host-focused';

/** What has just been loaded draws itself first. */
const PAUSE = 500;

/** Draws nothing: takes a new patient around once, as soon as the places of the tour are there and the home in front. */
export function HomeTour() {
  const tour = useTour();
  const dispatch = useAppDispatch();
  const isLoading = [useBannersGuide().isFetching, useMainClinics().isFetching].some(Boolean);
  const hasTurn = useWindowTurn(!isLoading);
  const isInFront = useHostFocused();
  useAfter(hasTurn && isInFront ? PAUSE : undefined, tour.start);
  // A push or a call may open another screen in the middle, and the session may end.
  useEffect(() => (isInFront ? tour.hide : undefined), [isInFront, tour]);
  useEffect(() => tour.onStop(() => dispatch(setIsFirstLogin(false))), [dispatch, tour]);
  return null;
}
