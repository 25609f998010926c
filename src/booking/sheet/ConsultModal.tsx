import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { useAppDispatch } from '@/foundation/store';
import { hideSnakBars, showSnakBars } from '@/foundation/store/slices/snack-bar-status';
import { useGetDurations } from '@/server/consultants';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { bookingKind } from './booking-kind';
import { Content } from './Content';

export interface ConsultModalProps {
  /** What the profile was opened for. */
  route: ConsultantProfileParams;
  show: boolean;
  setShow: (show: boolean) => void;
  /** Receives how far the sheet is open, for the `RecedingPage` behind it. */
  translateY: ReportHolder;
  /** Books a program's consultant, with the state of `ProgramConsultantsContext`. */
  isProgram?: boolean;
  /** An appointment moves to this consultant. */
  isTransferred?: boolean;
}

/** The sheet in which a session with one consultant is chosen. It stands on the consultant's profile. */
export function ConsultModal({
  route,
  show,
  setShow,
  translateY,
  isProgram = false,
  isTransferred,
}: ConsultModalProps) {
  const profile = useConsultantProfileContext();
  const isPlanGone = useIsPlanGone(route);
  const leave = useLeave();
  // The profile was opened for the sheet alone, which shows once.
  const [isFromFlowB, setFromFlowB] = useState(Boolean(route.isFromFlowB));
  const close = (isBooked = false) => {
    setShow(false);
    setFromFlowB(false);
    // Checkout comes back here when the time is taken.
    if (isFromFlowB && !isBooked) leave();
  };
  const sheet = useShownSheet(show, close);
  useHiddenSnackBars(show);
  useOpening(route, () => {
    if (!isProgram) setShow(true);
  });

  if (!sheet.visible) return null;
  return (
    <Content
      route={route}
      sheet={sheet}
      translateY={translateY}
      kind={bookingKind(profile, route, { isProgram, isTransferred, isPlanGone })}
      isFromFlowB={isFromFlowB}
      onClose={close}
    />
  );
}

function useHiddenSnackBars(isHidden: boolean) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isHidden) return undefined;
    dispatch(hideSnakBars());
    return () => void dispatch(showSnakBars());
  }, [isHidden, dispatch]);
}

/** What the offer of a plan names isn't sold any more: the patient chooses as for any other session. */
function useIsPlanGone(route: ConsultantProfileParams) {
  const { isFromTreatmeentPlan, discountAppointmentsDuration, packageId } = route;
  const { data: packages } = useConsultantProfileContext().packages;
  const { data: durations } = useGetDurations(Boolean(isFromTreatmeentPlan));
  if (!isFromTreatmeentPlan || !packages?.length || !durations?.length) return false;
  const isOffered =
    packages.some(({ id }) => id === packageId) &&
    durations.some(({ duration }) => duration === discountAppointmentsDuration);
  return !isOffered;
}

/** Some come to the profile for the sheet alone: it opens without a tap, once. */
function useOpening({ isFromTreatmeentPlan, isFromFlowB }: ConsultantProfileParams, open: () => void) {
  const isKnown = Boolean(useConsultantProfileContext().packages.data?.length);
  const isWanted = isKnown && Boolean(isFromTreatmeentPlan || isFromFlowB);
  const openNow = useEffectEvent(open);
  useEffect(() => {
    if (isWanted) openNow();
  }, [isWanted]);
}

/** Milliseconds: the sheet slides out first. */
const LEAVING = 500;

/** Removes the profile from the history, also when another screen has opened above it since. */
function useLeave() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    timer.current = setTimeout(() => {
      const target = navigation.getState()?.key;
      navigation.dispatch({ ...StackActions.pop(), source: key, target });
    }, LEAVING);
  };
}
