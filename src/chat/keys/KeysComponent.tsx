import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { onSetCommunityUser } from '@/foundation/store/slices/community';
import { useUserId } from '@/server/account';
import { communityUserKey, getCommunityUserApi } from '@/server/community/requests';
import { useServerQuery } from '@/server/query';
import { communityStateOf } from './community-profile';
import { identityTask, settleIdentity } from './identity-fields';
import { ensureKeyPair } from './key-pair';
import { createMoodsNotifications, removeMoodsNotifications } from './mood-reminders';

/** Sees to it that this device has the patient's chat keys, and that nobody else can read the patient's identity. */
function useKeysAndIdentity(patientId: string | undefined) {
  const task = useAppSelector((state) => identityTask(state.auth.user));
  useEffect(() => {
    if (!patientId) return;
    // What fails is tried again at the next start; the record stays as it was.
    ensureKeyPair(patientId)
      .then((pair) => (pair && task ? settleIdentity(patientId) : undefined))
      .catch(() => {});
  }, [patientId, task]);
}

function useMoodReminders() {
  const isEnabled = useAppSelector((state) => state.auth.user?.user?.isMoodReminderEnabled);
  const time = useAppSelector((state) => state.auth.user?.user?.moodReminderTime);
  useEffect(() => {
    if (isEnabled && time) void createMoodsNotifications(time);
    else void removeMoodsNotifications();
  }, [isEnabled, time]);
}

function useCommunityProfile(patientId: string | undefined) {
  const dispatch = useAppDispatch();
  const { data } = useServerQuery({
    queryKey: communityUserKey(),
    queryFn: getCommunityUserApi,
    enabled: Boolean(patientId),
    select: communityStateOf,
  });
  useEffect(() => {
    if (patientId && data) dispatch(onSetCommunityUser(data));
  }, [patientId, data, dispatch]);
}

/** Draws nothing. It keeps what belongs to the signed-in patient in step while the app runs. */
export function KeysComponent() {
  const patientId = useUserId();
  useKeysAndIdentity(patientId);
  useMoodReminders();
  useCommunityProfile(patientId);
  return null;
}
