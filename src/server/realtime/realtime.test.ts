import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { currentUser, RealtimeError } from '@/platform/realtime';
import { renderAccessor, signedInService } from '@/server/testing';
import {
  signInToFirebase,
  signOutOfFirebase,
  useFirebaseListener,
  useSignInToFirebase,
  writeAsPatient,
} from '.';

const service = signedInService();
const patientId = () => store.getState().auth.user!.user.id;
const tokensAsked = async () => (await service.requests('v2.0/api/patient/:id/generate-token')).length;

test('callers at the same time share one sign-in, and later ones don’t need another', async () => {
  await Promise.all([signInToFirebase(patientId()), signInToFirebase(patientId())]);
  await signInToFirebase(patientId());
  expect(currentUser()).toEqual({ uid: patientId() });
  expect(await tokensAsked()).toBe(1);
});

test('a refused write is tried once more, after a new sign-in', async () => {
  const write = jest.fn(async () => {
    throw new RealtimeError('database/permission-denied', '');
  });
  await expect(writeAsPatient(patientId(), write)).rejects.toThrow(RealtimeError);
  expect(write).toHaveBeenCalledTimes(2);
  expect(await tokensAsked()).toBe(2);
});

test('a reply without a token text is a failure', async () => {
  await service.fail({ path: 'v2.0/api/patient/:id/generate-token', status: 200, body: { token: 7 } });
  await expect(signInToFirebase(patientId())).rejects.toThrow();
});

test('a sign-in that is still running ends with the session', async () => {
  const late = signInToFirebase(patientId());
  await signOutOfFirebase();
  await expect(late).rejects.toThrow('The session has ended.');
  expect(currentUser()).toBeNull();
});

test('a subscription waits for the database to know the patient, and ends with the session', async () => {
  const log: string[] = [];
  const { result, unmount } = renderAccessor(() => {
    useFirebaseListener(() => {
      log.push(`attached as ${currentUser()?.uid}`);
      return () => log.push('detached');
    });
    return useSignInToFirebase();
  });
  expect(log).toEqual([]);
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  expect(log).toEqual([`attached as ${patientId()}`]);
  await act(signOutOfFirebase);
  unmount();
  expect(log.slice(1)).toEqual(['detached']);
});

test('a guest’s subscription starts at once', () => {
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(true));
  const attach = jest.fn();
  renderAccessor(() => useFirebaseListener(attach));
  expect(attach).toHaveBeenCalledTimes(1);
  act(() => void store.dispatch(setNoLoginUser(false)));
});
