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
  // Without a connection nothing is asked until it is back, and nobody knows what runs.
  const isAsking = !isPaused && (isLoading || isFetching);
  // Stays while the server is asked again.
  const [ongoing, setOngoing] = useState<AppointmentRecord>();
  const latest = isAsking ? ongoing : isPaused ? undefined : data?.data[0];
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
  useEffect(() => {
    if (isAsking) return undefined;
    const publish = () => void dispatch(setSnackBarStatus({ haveOngoingAppointment: hasOngoing }));
    const timer = setTimeout(publish, SETTLED_AFTER);
    return () => clearTimeout(timer);
  }, [dispatch, isAsking, hasOngoing]);

  return isGuest || !followed ? undefined : ongoing;
}
