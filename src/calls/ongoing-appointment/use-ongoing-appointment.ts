import { useEffect, useEffectEvent, useState } from 'react';
import { type AppointmentRecord, useAppDispatch } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useNoLoginUser } from '@/server/account';
import { useAppointments } from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';
import { useAppActive } from '@/shared/conversation/use-app-active';

const SETTLED_AFTER = 300;

/** The session that runs now, and whether anybody has to stand back for it. */
export function useOngoingAppointment() {
  const isGuest = useNoLoginUser();
  const { data, isLoading, isFetching, isPaused, refetch } = useAppointments('on-going', 1, !isGuest);
  const isAnswered = !isLoading && !isFetching && !isPaused;
  // Stays while the server is asked again. What was kept from an earlier start says nothing about now.
  const [ongoing, setOngoing] = useState<AppointmentRecord>();
  const latest = isAnswered ? data?.data[0] : ongoing;
  if (latest !== ongoing) setOngoing(latest);
  const hasOngoing = Boolean(ongoing);
  const followed = ongoing && !ongoing.isInPersonSession ? ongoing.id : undefined;

  useFirebaseListener(() => {
    if (!isKey(followed)) return undefined;
    return onValue<{ status?: string }>(`appointment-status/${followed}`, (node) => {
      if (node && node.status !== 'on-going') void refetch();
    });
  }, [followed]);

  const isActive = useAppActive();
  const comeBack = useEffectEvent(() => {
    if (hasOngoing) void refetch();
  });
  useEffect(() => {
    if (isActive) comeBack();
  }, [isActive]);

  const dispatch = useAppDispatch();
  // Without a connection nothing is asked until it is back.
  const isAsking = !isPaused && (isLoading || isFetching);
  useEffect(() => {
    if (isAsking) return undefined;
    const publish = () => void dispatch(setSnackBarStatus({ haveOngoingAppointment: hasOngoing }));
    const timer = setTimeout(publish, SETTLED_AFTER);
    return () => clearTimeout(timer);
  }, [dispatch, isAsking, hasOngoing]);

  return isGuest || !followed ? undefined : ongoing;
}
