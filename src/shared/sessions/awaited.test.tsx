import { StackActions } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { type AppointmentRecord, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { appointmentKey, type SessionRecord } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { endSession } from '@/server/session';
import { settleReturn } from '@/server/session/coming-back';
import { renderAccessor, signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { awaitSpecialist, noteSeen, useAwaited, useOff, wordsOfOff } from './awaited';
import { CalledOff } from './CalledOff';
import { VainWait } from './VainWait';

const service = signedInService();
beforeEach(() => storage.clearAll());

const waiting: AppointmentRecord = { _id: 'instant', type: 'instant', status: 'pending' };
const insured: AppointmentRecord = { ...waiting, coveredByInsurance: true, isInsuranceFollowUp: false };
const refused: AppointmentRecord = { ...insured, insurancePreAuthRequestStatus: 'rejected' };
const consultant = { _id: 'c' };
const awaited = () => storage.getString('@awaitedSession');

const before = (session: AppointmentRecord) =>
  service.fail({ path: `api/:any/${session._id}`, status: 200, body: session });
/** The service uses the reply of the more exact path. */
const now = (session: AppointmentRecord) =>
  service.fail({ path: `api/appointments/${session._id}`, status: 200, body: session });

function look(state: 'visible' | 'hidden') {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
}
afterEach(() => jest.restoreAllMocks());

test.each<[string, AppointmentRecord, 'nobodyTookSession' | 'insuranceApprovalRejectedInfo' | undefined]>([
  ['is cancelled', { ...waiting, status: 'cancelled' }, 'nobodyTookSession'],
  ['isn’t paid by the insurer', refused, 'insuranceApprovalRejectedInfo'],
  [
    'is refused by the insurer and cancelled',
    { ...refused, status: 'cancelled' },
    'insuranceApprovalRejectedInfo',
  ],
  ['is taken by a consultant', { ...waiting, consultant, status: 'completed' }, undefined],
  ['is looked at by the insurer', { ...insured, insurancePreAuthRequestStatus: 'pending' }, undefined],
])(
  'a patient who waits for a session that %s is told at once whether to go on',
  async (_what, latest, title) => {
    const known = () => queryClient.getQueryData(appointmentKey(waiting._id));
    await service.fail({ path: 'api/appointments/:id', status: 200, body: waiting });
    const { result } = renderAccessor(() => useOff(waiting._id));
    await waitFor(() => expect(known()).toMatchObject(waiting));
    expect(result.current).toBeUndefined();

    await now(latest);
    await service.realtime.set(`appointment-status/${waiting._id}`, { status: latest.status, end_time: 1 });
    await waitFor(() => expect(known()).toMatchObject(latest));
    await waitFor(() =>
      expect(result.current && wordsOfOff(result.current).title).toBe(title && strings[title]),
    );
  },
);

test('a patient who comes back to the app is told, even if the insurer’s push came meanwhile', async () => {
  await service.fail({ path: 'api/appointments/:id', status: 200, body: insured });
  const { result } = renderAccessor(() => useOff(waiting._id));
  await waitFor(() => expect(queryClient.getQueryData(appointmentKey(waiting._id))).toMatchObject(insured));
  // The first value from the database makes it read the session once more.
  await act(() => new Promise((done) => setTimeout(done, 1000)));
  await now(refused);
  look('visible');
  await waitFor(() => expect(result.current).toMatchObject(refused));
});

test('a specialist who comes after all is no longer denied, even if the status stays the same', async () => {
  const refused: AppointmentRecord = { ...insured, insurancePreAuthRequestStatus: 'rejected' };
  await before(refused);
  const { result } = renderAccessor(() => useOff(waiting._id));
  await waitFor(() => expect(result.current).toMatchObject(refused));
  await act(() => new Promise((done) => setTimeout(done, 1000)));
  await now({ ...insured, consultant });
  const { id } = store.getState().auth.user!.user;
  await service.realtime.set(`patient/${id}/lastInstant`, { id: waiting._id });
  await waitFor(() => expect(result.current).toBeUndefined());
});

test('each paid session is awaited over a restart, until a specialist comes or the news was in front of the patient', async () => {
  const first: AppointmentRecord = { ...waiting, _id: 'first', status: 'expired' };
  const second = { ...waiting, _id: 'second' };
  for (const session of [first, second]) await before(session);
  for (const { _id } of [first, second]) awaitSpecialist(_id);
  const { result } = renderAccessor(() => useAwaited());
  await waitFor(() => expect(result.current).toMatchObject({ vain: first, isWaiting: true }));

  look('hidden');
  openScreens({ page: () => <CalledOff session={first} onHelp={() => {}} /> });
  await screen.findByText(strings.nobodyTookSession);
  expect(awaited()).toBe('first second');
  expect(screen.queryByRole('alert')).toBeNull();
  look('visible');
  expect(screen.queryByRole('alert')).not.toBeNull();
  await waitFor(() => expect(result.current).toMatchObject({ vain: undefined, isWaiting: true }));

  await now({ ...second, consultant, status: 'on-going' });
  await service.realtime.set('appointment-status/second', { status: 'on-going' });
  await waitFor(() => expect(result.current.isWaiting).toBe(false));
  expect(awaited()).toBeUndefined();
});

test('news that has stood in front of the patient goes when they pay for another session, and no other does', async () => {
  const first = { ...waiting, _id: 'first', status: 'expired' } as SessionRecord;
  awaitSpecialist('first');
  look('hidden');
  openScreens({ home: () => <VainWait session={first} /> });
  await screen.findByText(strings.nobodyTookSession);
  await act(async () => navigationRef.dispatch(StackActions.push('payment-screen', {})));
  look('visible');
  awaitSpecialist('second');
  expect(awaited()).toBe('first second');

  await act(async () => navigationRef.goBack());
  // A session that still waits is heard of with each read.
  awaitSpecialist('second');
  expect(awaited()).toBe('first second');
  awaitSpecialist('third');
  expect(awaited()).toBe('second third');
});

test.each<[string, AppointmentRecord, string | undefined]>([
  ['unpaid, on the bank’s page', { ...waiting, appointment_status: 'un-paid' }, undefined],
  ['paid in a way that this device hasn’t heard of', waiting, 'instant'],
  ['over since it was listed', { ...waiting, status: 'expired' }, undefined],
])('a session in the list that is %s', async (_how, latest, kept) => {
  await before(latest);
  const shown = [{ ...waiting, id: waiting._id, consultant: null, acceptedMethods: [] }];
  const { result } = renderAccessor(() => useAwaited(shown));
  await waitFor(() => expect(queryClient.getQueryData(appointmentKey(waiting._id))).toMatchObject(latest));
  await act(() => new Promise((done) => setTimeout(done, 100)));
  expect(awaited()).toBe(kept);

  await now({ ...latest, status: 'expired' });
  await service.realtime.set('appointment-status/instant', { status: 'expired' });
  await waitFor(() => expect(result.current.vain?._id).toBe(kept));
});

test('a patient whose session with the server expires is told at the next sign-in, and nobody else', async () => {
  const session = store.getState().auth.user!;
  const signIn = (id: string) => {
    store.dispatch({ type: 'auth-user', payload: { ...session, user: { ...session.user, id } } });
    settleReturn();
  };
  awaitSpecialist('mine');
  noteSeen('mine');
  await endSession({ reason: 'expired' });
  signIn(session.user.id);
  expect(awaited()).toBe('mine');
  awaitSpecialist('next');
  expect(awaited()).toBe('next');
  await endSession({ reason: 'expired' });
  signIn('somebody else');
  expect(awaited()).toBeUndefined();
});

test('only a session that nobody took is called that', () => {
  const off: AppointmentRecord = { ...waiting, status: 'cancelled' };
  const sessions: AppointmentRecord[] = [
    off,
    { ...off, consultant },
    { ...off, appointment_status: 'un-paid' },
  ];
  const titles = sessions.map((session) => wordsOfOff(session).title);
  const cancelled = strings.Cancel_session_successfully;
  expect(titles).toEqual([strings.nobodyTookSession, cancelled, cancelled]);
});
