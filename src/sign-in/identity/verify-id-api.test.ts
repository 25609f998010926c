/*
 * Runs `verifyIdApi` against a test service and compares what was sent, what the store holds and
 * what analytics got. Each test starts with a key pair in storage; those about missing or late
 * keys remove it first. The later tests cover sign-outs at different moments and failures, which
 * must leave the session as it was.
 */
import { waitFor } from '@testing-library/react';
import { decrypt } from '@/shared/encryption/envelope';
import { newKeyPair, sharedSecret } from '@/shared/encryption/key-agreement';
import { ensureKeyPair, keysAtRest } from '@/chat/keys/key-pair';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { recorder } from '@/platform/sinks';
import { signedInService } from '@/server/testing';
import { verifyIdApi } from './verify-id-api';

const service = signedInService();
const session = () => store.getState().auth.user!;
/**
 * The month is a string without a leading zero, so the expected dates also show the padding:
 * 1990-03-05 for the identity service, 05/03/1990 on the record.
 */
const born = { day: 5, month: '3', year: 1990 };

const pair = newKeyPair();
/**
 * Made from the two halves of the same pair, so this one key opens what the patient's device
 * sealed for the patient.
 */
const key = sharedSecret(pair.privateKey, pair.publicKey);
beforeEach(() => {
  recorder.clear();
  storage.set('@privateKey', pair.privateKey);
  storage.set('@pubKey', pair.publicKey);
});

const sentTo = async (path: string) => (await service.requests(path)).map(({ body }) => body);
/**
 * The first update of the record; undefined if none was sent.
 */
const savedRecord = async () => (await sentTo('api/patients/:id'))[0] as Record<string, string>;
const found = { fullName: 'نورة سعد محمد القحطاني', fullNameEn: 'Noura Saad Mohammed Alqahtani' };

test.each([
  ['a citizen', true, '1012345678', found, true],
  ['a resident', true, '2012345678', found, false],
  ['anybody else', false, '1', { fullName: 'Ana Silva', fullNameEn: 'Ana Silva' }, false],
])(
  '%s: sealed on the record, readable for the identity service and on this device',
  async (_who, asks, id, names, citizen) => {
    await verifyIdApi(asks, born, id, 'Ana Silva');
    expect(await sentTo('/identity/api/v2/verify')).toEqual(
      asks ? [{ national_id: id, date_of_birth: '1990-03-05' }] : [],
    );
    // Analytics gets nothing else.
    const event = { sink: 'attribution', operation: 'trackEvent', arguments: ['id_verified', undefined] };
    expect(recorder.calls).toEqual(asks ? [event] : []);
    // Asking the service sets `isYaqeenVerified` for citizen and resident alike, but
    // `nationalIdVerified` is expected for the citizen alone.
    const flags = { nationalIdVerified: citizen, isYaqeenVerified: asks, saudiVerificationSelected: true };
    // Takes out the four sealed fields, so the exact comparison of `rest` would catch any field
    // that was added unsealed.
    const { nationalId, fullName, fullNameEn, date_of_birth, ...rest } = await savedRecord();
    expect(rest).toEqual({ encrypted: true, ...flags });
    const plain = { nationalId: id, ...names, date_of_birth: '05/03/1990' };
    const opened = Object.entries({ nationalId, fullName, fullNameEn, date_of_birth }).map(
      ([name, envelope]) => [name, decrypt(key, envelope)],
    );
    expect(Object.fromEntries(opened)).toEqual(plain);
    // Without the service the one name that was entered fills both fields; with it the Arabic and
    // English names differ.
    expect(fullName === fullNameEn).toBe(!asks);
    expect(session()).toMatchObject({
      dataDecryptedLocally: true,
      user: { ...plain, ...flags, encrypted: true },
    });
  },
);

test('keys that are still being loaded are waited for', async () => {
  // Removes the pair from `beforeEach`, so the keys have to come from the key server.
  storage.clearAll();
  // The 400 ms outlast the 50 ms that `keysAtRest` is given below, so its rejection shows that the
  // keys are still on their way when the verification starts.
  await service.fail({ path: '/keys/api/v1/patient/:id/keys', delayMs: 400, times: 1 });
  void ensureKeyPair(session().user.id);
  // This happens when the key server has lost the keys for a day. Nothing may be sent unsealed meanwhile.
  await expect(keysAtRest(50)).rejects.toThrow();
  await verifyIdApi(false, born, '7', 'Ana Silva');
  expect(await savedRecord()).toMatchObject({ encrypted: true });
  expect(session().user).toMatchObject({ nationalId: '7', encrypted: true });
});

test.each([
  ['keys', '/keys/api/v1/patient/:id/keys'],
  ['names', '/identity/api/v2/verify'],
])('if the patient signs out while %s are being loaded, the identity isn’t sent', async (what, path) => {
  // For the names the pair stays in storage, so the delay is met at the identity service instead.
  if (what === 'keys') storage.clearAll();
  await service.fail({ path, delayMs: 400, times: 1 });
  void ensureKeyPair(session().user.id);
  // Not awaited yet, because the sign-out has to happen while it is running.
  const verified = verifyIdApi(true, born, '1012345678', '');
  // Signing out before the delayed request has arrived would test a different moment.
  await waitFor(async () => expect(await service.requests(path)).not.toHaveLength(0));
  storage.clearAll();
  store.dispatch({ type: 'auth-reset' });
  await expect(verified).rejects.toThrow();
  expect(await sentTo('api/patients/:id')).toEqual([]);
});

test('a number without names leaves them empty', async () => {
  // A successful answer with nothing in it, unlike the failures further down.
  await service.fail({ path: '/identity/api/v2/verify', status: 200, body: {} });
  await verifyIdApi(true, born, '1012345678', '');
  expect(await savedRecord()).toMatchObject({ fullName: '', fullNameEn: '' });
});

test.each([
  [undefined, {}],
  [true, { encrypted: false }],
])(
  'without keys the record says that its fields are readable, if it was sealed: %s',
  async (encrypted, flag) => {
    storage.clearAll();
    // `saudiVerificationSelected` is expected to be false with this country code, while the first
    // test, which doesn't set one, expects true.
    store.dispatch({ type: 'update-user-info', payload: { encrypted, countryCode: '971' } });
    await verifyIdApi(true, born, '1012345678', '');
    const record = await savedRecord();
    expect(record).toMatchObject({ nationalId: '1012345678', ...found, saudiVerificationSelected: false });
    // `toMatchObject` with an empty object would accept a record with the flag as well, so its
    // absence is checked by name. A record that was sealed before must be sent `encrypted: false`,
    // or its readable fields would still count as sealed.
    expect('encrypted' in record).toBe('encrypted' in flag);
    expect(record).toMatchObject(flag);
    expect(session().user.encrypted).toBe(false);
  },
);

// The last column lists the requests made up to the failure. With half a key pair there are none:
// it fails before the identity service is asked.
test.each<[string, () => unknown, object, string[]]>([
  [
    'the identity service',
    () => service.fail({ path: '/identity/api/v2/verify', status: 429 }),
    { response: { status: 429 } },
    ['/identity/api/v2/verify'],
  ],
  [
    'the record',
    () => service.fail({ path: 'api/patients/:id', status: 500 }),
    { response: { status: 500 } },
    ['/identity/api/v2/verify', 'api/patients/:id'],
  ],
  ['a half of the keys', () => storage.delete('@pubKey'), {}, []],
])('a failure of %s passes unchanged and changes nothing here', async (_what, fail, failure, asked) => {
  await fail();
  const before = session();
  await expect(verifyIdApi(true, born, '1012345678', '')).rejects.toMatchObject(failure);
  // `toBe` compares the object itself, so even an update that wrote equal values would fail here.
  expect(session()).toBe(before);
  const requests = await service.requests();
  expect(requests).toHaveLength(asked.length);
});

test('an identity that is verified after the sign-out doesn’t sign the patient in again', async () => {
  // The answer takes 200 ms and the sign-out comes at 100, after the record is sent and before the
  // reply. The call still resolves, unlike a sign-out before the sending, which makes it reject.
  await service.fail({ path: 'api/patients/:id', delayMs: 200 });
  const verified = verifyIdApi(false, born, '7', 'Ana Silva');
  setTimeout(() => store.dispatch({ type: 'auth-reset' }), 100);
  await verified;
  expect(store.getState().auth.user).toBeNull();
});
