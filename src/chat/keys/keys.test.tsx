import { act, render, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { decrypt, encrypt } from '@/shared/encryption/envelope';
import { type KeyPair, newKeyPair, sharedSecret } from '@/shared/encryption/key-agreement';
import { storage } from '@/foundation/storage';
import { type PatientUser, store } from '@/foundation/store';
import { onResetCommunityUser, onSelectedEmoji } from '@/foundation/store/slices/community';
import { listScheduled } from '@/platform/notices';
import { communityUserKey } from '@/server/community';
import { queryClient } from '@/server/query';
import { endSession } from '@/server/session';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { KeysComponent } from './KeysComponent';
import { setMyPrivateKey, setMyPublicKey } from '@/server/chat';
import { missingSince, storedKeyPair, unfinishedPublicKey } from './key-pair';

const service = signedInService();
const session = () => store.getState().auth.user!;
const patientId = () => session().user.id;
const update = (payload: Partial<PatientUser>) => store.dispatch({ type: 'update-user-info', payload });

const privateKeys = '/keys/api/v1/patient/:id/keys';
const publicKeys = 'api/patients/:id/key';
const written = async (path: string) =>
  (await service.requests(path)).filter(({ method }) => method !== 'GET').map(({ body }) => body);

const startKeeper = () =>
  render(
    <Provider store={store}>
      <KeysComponent />
    </Provider>,
  );
async function keepKeys() {
  startKeeper();
  await waitFor(() => expect(storedKeyPair()).toBeDefined());
  return storedKeyPair()!;
}
const keepHere = ({ privateKey, publicKey }: KeyPair) => {
  storage.set('@privateKey', privateKey);
  storage.set('@pubKey', publicKey);
};

beforeEach(() => storage.clearAll());

const belongTogether = ({ privateKey, publicKey }: KeyPair) => {
  const other = newKeyPair();
  expect(sharedSecret(privateKey, other.publicKey)).toBe(sharedSecret(other.privateKey, publicKey));
};

test('a new patient gets one pair, whose public half waits until the key server has the private one', async () => {
  await service.fail({ method: 'PUT', path: privateKeys, status: 500, times: 1 });
  const pair = await keepKeys();
  belongTogether(pair);
  const sent = (await service.requests()).filter(
    ({ path, method }) => /keys?$/.test(path) && method !== 'GET',
  );
  expect(sent.map(({ body }) => body)).toEqual([
    { key: pair.privateKey },
    { key: pair.privateKey },
    { key: pair.publicKey },
  ]);
});

test.each<[string, (kept: KeyPair) => Promise<unknown>, (pair: KeyPair, kept: KeyPair) => void]>([
  [
    'both halves are taken as they are',
    async ({ privateKey }) => {
      await setMyPrivateKey(patientId(), privateKey);
      await setMyPublicKey(patientId(), 'another');
    },
    (pair, { privateKey }) => expect(pair).toEqual({ privateKey, publicKey: 'another' }),
  ],
  [
    'a lost public half is worked out again',
    ({ privateKey }) => setMyPrivateKey(patientId(), privateKey),
    (pair, kept) => expect(pair).toEqual(kept),
  ],
  [
    'a new public half that never went up takes its place',
    async ({ privateKey, publicKey }) => {
      await setMyPrivateKey(patientId(), privateKey);
      await setMyPublicKey(patientId(), 'the one before');
      unfinishedPublicKey.set(patientId(), publicKey);
      // The patient has signed out in between.
      storage.clearAll();
    },
    (pair, kept) => expect(pair).toEqual(kept),
  ],
  [
    'a public half whose match has been missing for a day gives way to a new pair',
    async ({ publicKey }) => {
      await setMyPublicKey(patientId(), publicKey);
      missingSince.set(patientId(), Date.now() - 86_400_000);
    },
    (pair, kept) => {
      expect(pair.publicKey).not.toBe(kept.publicKey);
      belongTogether(pair);
    },
  ],
])('after a new sign-in %s', async (_name, keep, check) => {
  const kept = newKeyPair();
  await keep(kept);
  check(await keepKeys(), kept);
});

test.each<[status: number, from: string, change: Partial<PatientUser>]>([
  [500, privateKeys, {}],
  [404, privateKeys, {}],
  // Both servers, but the record says that there was a pair.
  [404, '*', { encrypted: true }],
])('answers of %i from %s make no new key for a patient who has one', async (status, from, change) => {
  const kept = newKeyPair();
  await setMyPrivateKey(patientId(), kept.privateKey);
  await setMyPublicKey(patientId(), kept.publicKey);
  update(change);
  for (const path of from === '*' ? [privateKeys, publicKeys] : [from]) {
    await service.fail({ method: 'GET', path, status, times: 4 });
  }
  startKeeper();
  await waitFor(() => expect(storedKeyPair()).toEqual(kept));
  expect(await written(privateKeys)).toHaveLength(1);
});

test('keys on this device need no request, and keys that arrive after a sign-out are dropped', async () => {
  keepHere(newKeyPair());
  const keeper = startKeeper();
  await waitFor(async () => expect(await service.requests('v2.0/api/community-users')).toHaveLength(1));
  expect(await service.requests(privateKeys)).toEqual([]);
  keeper.unmount();

  storage.clearAll();
  await service.fail({ path: privateKeys, status: 200, body: { key: 'late' }, delayMs: 300 });
  startKeeper();
  await waitFor(async () => expect(await service.requests(publicKeys)).not.toHaveLength(0));
  await act(() => endSession({ reason: 'signed-out' }));
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(storage.getString('@privateKey')).toBeUndefined();
});

describe('the identity fields', () => {
  const identity = {
    nationalId: '1012345678',
    fullName: 'نورة',
    fullNameEn: 'Noura',
    date_of_birth: '05/03/1990',
  };
  const pair = newKeyPair();
  const key = sharedSecret(pair.privateKey, pair.publicKey);
  beforeEach(() => keepHere(pair));

  test('arrive sealed and are opened here', async () => {
    const sealed = Object.entries(identity).map(([name, value]) => [name, encrypt(key, value)]);
    update({ ...Object.fromEntries(sealed), fullNameEn: 'not sealed', encrypted: true });
    startKeeper();
    await waitFor(() => expect(session().dataDecryptedLocally).toBe(true));
    expect(session().user).toMatchObject({ ...identity, fullNameEn: '', encrypted: true });
  });

  test('are sealed on the server once they are verified, and stay readable here', async () => {
    update({ ...identity, fullNameEn: '', age: 36, nationalIdVerified: true });
    startKeeper();
    await waitFor(() => expect(session().user.encrypted).toBe(true));
    expect(session()).toMatchObject({ dataDecryptedLocally: true, user: { ...identity, fullNameEn: '' } });
    const [body] = (await written('api/patients/:id/encrypt')) as Record<string, string>[];
    const opened = Object.entries(body!).map(([name, value]) => [name, decrypt(key, value)]);
    const { fullNameEn: _, ...sent } = identity;
    expect(Object.fromEntries(opened)).toEqual({ ...sent, age: '36' });
  });
});

test('the daily reminders follow the patient’s settings', async () => {
  keepHere(newKeyPair());
  startKeeper();
  act(() => void update({ isMoodReminderEnabled: true, moodReminderTime: '23:59' }));
  await waitFor(async () => expect(await listScheduled()).toHaveLength(7));
  // This time of today has passed, and today's reminder of the old one must not come either.
  act(() => void update({ moodReminderTime: '00:00' }));
  await waitFor(async () => expect(await listScheduled()).toHaveLength(6));
  act(() => void update({ isMoodReminderEnabled: false }));
  await waitFor(async () => expect(await listScheduled()).toEqual([]));
});

test('the community profile comes into the store', async () => {
  const profile = {
    _id: 'u1',
    icon: '🌿',
    name: 'Palm',
    topics: [{ _id: 't1', name: 'Sleep' }],
    blocked: true,
  };
  await service.fail({ path: 'v2.0/api/community-users', status: 200, body: profile });
  startKeeper();
  await waitFor(() => expect(store.getState().community.communityUserId).toBe('u1'));
  expect(store.getState().community).toMatchObject({
    hasCommunityUser: true,
    selectedEmoji: '🌿',
    yourCommunityName: 'Palm',
    selectedTopics: [{ _id: 't1' }],
    userHasAcceptedTerms: false,
    reported: false,
    blocked: true,
  });
});

test('a late profile leaves alone what is being chosen for it', async () => {
  store.dispatch(onResetCommunityUser());
  store.dispatch(onSelectedEmoji({ selectedEmoji: '🌿' }));
  openScreens({ 'select-avatar': KeysComponent });
  await waitFor(() => expect(queryClient.getQueryData(communityUserKey())).toMatchObject({ icon: '🌼' }));
  expect(store.getState().community.selectedEmoji).toBe('🌿');
});
