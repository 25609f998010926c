import { useEffect } from 'react';
import { useAppActive } from '@/foundation/app-active';
import { useUserId } from '@/foundation/here';
import { navigationRef } from '@/foundation/navigation';
import {
  useAppDispatch,
  useAppSelector,
  type AuthSession,
  type PatientUser,
  store,
} from '@/foundation/store';
import { onSetCommunityUser } from '@/foundation/store/slices/community';
import { useTimeZone } from '@/foundation/time-zone';
import { sealIdentityApi } from '@/server/chat';
import { communityStateOf, useCommunityUser } from '@/server/community/community-user';
import {
  createMoodsNotifications,
  planTestNotifications,
  removeMoodsNotifications,
} from '@/server/notifications/reminders';
import { type IdentityCipher, identityCipher } from './identity-cipher';
import { ensureKeyPair } from './key-pair';

/** Fetches or makes the patient's chat keys, and seals the patient's identity with them. */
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
  // They are planned for a week, and an iPhone drops those that were planned before it was allowed to show any.
  const isActive = useAppActive();
  const zone = useTimeZone();
  useEffect(() => {
    if (!isEnabled || !time) void removeMoodsNotifications();
    else if (isActive) void createMoodsNotifications(time);
  }, [isEnabled, time, isActive, zone]);
}

function useTestReminders(patientId: string | undefined) {
  useEffect(() => {
    if (patientId) planTestNotifications();
  }, [patientId]);
}

/** The pages on which the patient chooses an emoji and a name keep the choice in the store, and read the profile first. */
const isChoosingProfile = () =>
  navigationRef.isReady() &&
  navigationRef.getRootState()?.routes.some(({ name }) => name === 'select-avatar');

function useCommunityProfile(patientId: string | undefined) {
  const dispatch = useAppDispatch();
  const { data, dataUpdatedAt } = useCommunityUser();
  useEffect(() => {
    const state = data && communityStateOf(data);
    if (patientId && state && !isChoosingProfile()) dispatch(onSetCommunityUser(state));
    // A reply that says the same still replaces what was chosen and never saved.
  }, [patientId, data, dataUpdatedAt, dispatch]);
}

/** Draws nothing. It keeps what belongs to the signed-in patient in step while the app runs. */
export function KeysComponent() {
  const patientId = useUserId();
  useKeysAndIdentity(patientId);
  useMoodReminders();
  useTestReminders(patientId);
  useCommunityProfile(patientId);
  return null;
}

/** What has to happen with the identity fields: a sealed record is opened here, a verified plain one sealed there. */
function identityTask(session: AuthSession | null): 'open' | 'seal' | undefined {
  const { encrypted, nationalIdVerified } = session?.user ?? {};
  if (encrypted) return session?.dataDecryptedLocally ? undefined : 'open';
  return nationalIdVerified ? 'seal' : undefined;
}

const SEALED = ['nationalId', 'fullName', 'fullNameEn', 'date_of_birth'] as const;

function opened(user: PatientUser, { open }: IdentityCipher): Partial<PatientUser> {
  const fields = SEALED.map((name) => [name, open(user[name]) ?? '']);
  // An age that was sealed with them comes back as an envelope too.
  const age = Number(user.age && open(String(user.age)));
  return { ...Object.fromEntries(fields), ...(age ? { age } : null) };
}

async function seal(user: PatientUser, { seal: sealed }: IdentityCipher): Promise<Partial<PatientUser>> {
  const fields = SEALED.map((name) => [name, sealed(user[name])]);
  const age = user.age ? sealed(String(user.age)) : undefined;
  await sealIdentityApi(user.id, { ...Object.fromEntries(fields), age });
  return { encrypted: true };
}

/** Brings the patient's record and its copy on this device in order. This device holds plain values only. */
async function settleIdentity(patientId: string) {
  const session = () => store.getState().auth.user;
  const cipher = await identityCipher();
  const before = session();
  const task = identityTask(before);
  if (!cipher || !task || before?.user.id !== patientId) return;

  const change = task === 'open' ? opened(before.user, cipher) : await seal(before.user, cipher);
  const now = session();
  // The patient may have signed out or verified another identity meanwhile.
  if (now?.user.id !== patientId || identityTask(now) !== task) return;
  store.dispatch({
    type: 'auth-user',
    payload: { ...now, dataDecryptedLocally: true, user: { ...now.user, ...change } },
  });
}
