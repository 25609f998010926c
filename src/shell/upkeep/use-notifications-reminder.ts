/*
 * Looks whether the reminder is due on mount and at each return to the foreground. No timer runs,
 * so a wait that ends while the app stays open is noticed at the next return. The flag in the
 * store switches the effect off for good.
 */
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { isStaging } from '@/foundation/constants';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { checkPermission } from '@/platform/permissions';

const WAIT = isStaging ? 60_000 : 86_400_000;

/** Calls `onDue` once on this device: a day after the sign-up, for a patient who has not allowed notifications. */
export function useNotificationsReminder(onDue: () => void) {
  const dispatch = useAppDispatch();
  const signedUpAt = useAppSelector((state) => state.auth.user?.user?.created_at);
  const wasReminded = useAppSelector((state) => state.halvioPlusModal.isNotificationsReminderModalDisplayed);
  const isActive = Boolean(signedUpAt) && !wasReminded;

  const remind = useEffectEvent(() => {
    dispatch({ type: 'set-notifications-reminder-modal', payload: true });
    onDue();
  });

  useEffect(() => {
    if (!isActive) return undefined;
    let isOver = false;
    const check = async () => {
      const isDue = Number(signedUpAt) + WAIT <= Date.now();
      if (!isDue) return;
      // A failed lookup counts as granted: nothing is shown or stored, and a later check can try
      // again.
      const status = await checkPermission('notifications').catch(() => 'granted');
      // Two checks can overlap while they await the permission. Only the first to get here
      // reminds, and none does after the cleanup.
      if (isOver || status === 'granted') return;
      isOver = true;
      remind();
    };
    void check();
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') void check();
    });
    return () => {
      isOver = true;
      listener.remove();
    };
  }, [isActive, signedUpAt]);
}
