import { act, render, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import * as notices from '@/platform/notices';
import { configureNotices, listDelivered, removeDelivered, type RemoteMessage } from '@/platform/notices';
import { recorder } from '@/platform/sinks';
import { http } from '@/server/client';
import { signedInService } from '@/server/testing';
import { handleForegroundMessage } from './on-foreground-message';
import { onNotif, onOpenNoti } from './on-opened';
import { PushNotificationWrapper } from './PushNotificationWrapper';

type Route = { name: string; params?: object };
type Data = Record<string, string>;

const service = signedInService();
const APPOINTMENT = 'api/appointments/:id';
const appointment = {
  _id: 'a1',
  consultant: { _id: 'c1' },
  duration: 30,
  dateV3: '2026-05-07T00:00:00.000Z',
  startSlot: 90,
  insurancePreAuthRequestStatus: 'approved',
};
const chat = (appointmentId: string) => ({ name: 'chat-screen', params: { appointmentId } });
const home = { name: 'home-bottom-tabs' };

/** Replaces the navigator. Keeps what was opened, with the newest on top. */
let opened: Route[];
const onScreen = (route: Route) => {
  opened = [];
  navigationRef.current = {
    isReady: () => true,
    getCurrentRoute: () => opened.at(-1) ?? route,
    getRootState: () => ({ routes: [opened.at(-1) ?? route] }),
    navigate: (name: string, params?: object) => opened.push({ name, params }),
  } as unknown as typeof navigationRef.current;
};

const message = (data: Data): RemoteMessage => ({ data, notification: { title: 'هالفيو', body: 'خبر' } });
const inFront = (data: Data) => handleForegroundMessage(message(data));
const behind = (data: Data) => onOpenNoti(message(data));
const notice = (data: Data) => onNotif({ id: '1', title: '', body: '', data });

/** Longer than a look-up at the local service takes that would open something. */
const settle = () => new Promise((done) => setTimeout(done, 150));

beforeEach(async () => {
  onScreen(home);
  await removeDelivered();
  store.dispatch({ type: 'clear-call-appointment' });
  await service.fail({ path: APPOINTMENT, status: 200, body: appointment });
  await service.fail({ path: 'api/consultants', status: 200, body: [{ _id: 'c1' }] });
});

afterEach(() => jest.restoreAllMocks());

test.each<[string, Data, Route, { opens?: string; tells?: true }]>([
  [
    'a session starts',
    { action: 'appointment_started', appointmentId: 'a1' },
    home,
    { opens: 'chat-screen' },
  ],
  [
    '… while a call rings',
    { action: 'appointment_started', appointmentId: 'a1' },
    { name: 'incoming-call-screen' },
    {},
  ],
  ['… with its chat open', { action: 'appointment_started', appointmentId: 'a1' }, chat('a1'), {}],
  ['… with another', { action: 'appointment_ended', appointmentId: 'a1' }, chat('a2'), { tells: true }],
  ['a message', { action: 'new_message_to_patient', appointmentId: 'a1' }, chat('a2'), { tells: true }],
  ['… in the open chat', { action: 'new_message_to_patient', appointmentId: 'a1' }, chat('a1'), {}],
  ['… without an appointment', { action: 'new_message_to_patient' }, home, {}],
  ['a call', { action: 'video', appointmentId: 'a1' }, home, { opens: 'incoming-call-screen' }],
  ['a subject', { subjectType: 'custom_link', subject: 'https://example.com' }, home, { tells: true }],
  ['subject and action', { subjectType: 'event_page', action: 'new_prescription' }, home, { tells: true }],
  ['a ticket’s message', { type: 'NEW_TICKET_MESSAGE' }, home, {}],
  ['something unknown', { action: 'constructor' }, home, {}],
])('in front: %s', async (_what, data, route, { opens, tells }) => {
  onScreen(route);
  inFront(data);
  if (opens) await waitFor(() => expect(opened).toHaveLength(1));
  else await settle();
  expect(opened.map(({ name }) => name)).toEqual(opens ? [opens] : []);
  expect(await listDelivered()).toHaveLength(tells ? 1 : 0);
});

test.each([
  ['the home', home, true],
  ['its own chat', chat('a1'), true],
  ['another chat', chat('a2'), false],
])('a session that starts over %s takes the support messenger away: %s', (_what, route, isAside) => {
  onScreen(route);
  recorder.clear();
  inFront({ action: 'appointment_started', appointmentId: 'a1' });
  expect(recorder.calls.some(({ operation }) => operation === 'hide')).toBe(isAside);
});

const sort = { sortBy: 'createdAt', sortType: -1 };
const toChat = { name: 'chat-screen', params: { appointmentId: 'a1', consultantId: 'c1' } };
const toTickets = { name: 'tickets-screen' };

test.each<[string, Data, Route | undefined, Route | undefined]>([
  ['session', { action: 'appointment_started', appointmentId: 'a1' }, toChat, toChat],
  ['message', { action: 'new_message_to_patient', appointmentId: 'a1' }, toChat, toChat],
  ['held appointment', { action: 'NEW_HELD_APPOINTMENT', appointment: 'a1' }, toChat, undefined],
  ['survey', { action: 'survey-reminder', surveyAppointmentId: 'a1' }, undefined, toChat],
  [
    'prescription',
    { action: 'new_prescription', appointmentId: 'a1' },
    { name: 'appointment-details', params: { appointmentId: 'a1', consultantId: 'c1' } },
    { name: 'appointment-details', params: { appointmentId: 'a1', consultantId: 'c1' } },
  ],
  ['ticket', { type: 'close_ticket' }, toTickets, undefined],
  ['ticket’s message', { type: 'NEW_TICKET_MESSAGE' }, toTickets, toTickets],
  ['event without id', { action: 'event-started' }, undefined, undefined],
  [
    'answer',
    { action: 'NEW_ANSWER', consultantId: 'c1' },
    { name: 'consultant-profile', params: { id: 'c1' } },
    undefined,
  ],
  [
    'comment beside a subject',
    { action: 'NEW_COMMUNITY_POST_COMMENT', post: 'p1', subjectType: 'program_details', subject: 'g1' },
    { name: 'program-details', params: { programId: 'g1' } },
    { name: 'program-details', params: { programId: 'g1' } },
  ],
  [
    'comment',
    { action: 'NEW_COMMUNITY_POST_COMMENT', post: 'p1' },
    { name: 'post-details-screen', params: { postId: 'p1', sort } },
    { name: 'post-details-screen', params: { postId: 'p1', sort } },
  ],
  [
    'chat access',
    { action: 'chat_access_request' },
    { name: 'home-bottom-tabs', params: { screen: 'home' } },
    { name: 'home-bottom-tabs', params: { screen: 'home' } },
  ],
])('opened by a push, and by the app’s own notice: %s', async (_what, data, fromPush, fromNotice) => {
  for (const [open, route] of [
    [behind, fromPush],
    [notice, fromNotice],
  ] as const) {
    onScreen(home);
    open(data);
    if (route) await waitFor(() => expect(opened).toMatchObject([route]));
    else await settle();
    expect(opened).toHaveLength(route ? 1 : 0);
  }
});

test('a consultant’s answer leads back to the profile as it was opened, here for a child', async () => {
  const profile = { name: 'consultant-profile', params: { id: 'c1', familyMember: 'm1' } };
  onScreen(profile);
  behind({ action: 'NEW_ANSWER', consultantId: 'c1' });
  await waitFor(() => expect(opened).toEqual([profile]));
});

test('an insurer’s answer opens with the time of its session', async () => {
  behind({ action: 'insurance_followup_status_update', appointmentId: 'a1' });
  await waitFor(() => expect(opened).toHaveLength(1));
  expect(opened[0]).toMatchObject({
    name: 'insuranceRequestStatus',
    params: {
      duration: 30,
      date: Date.parse('2026-05-07T01:30Z'),
      insurancePreAuthRequestStatus: 'approved',
    },
  });
});

test('a session in person has no chat, and a call doesn’t ring into another one', async () => {
  await service.reset();
  await service.fail({ path: APPOINTMENT, status: 200, body: { ...appointment, isInPersonSession: true } });
  behind({ action: 'appointment_started', appointmentId: 'a1' });
  behind({ action: 'new_prescription', appointmentId: 'a1' });
  store.dispatch({
    type: 'set-call-appointment',
    payload: { _id: 'a2' },
    isFromAdmin: false,
    callType: 'audio',
  });
  inFront({ action: 'audio', appointmentId: 'a1' });
  inFront({ action: 'new_call_to_patient', callLogId: 'l1' });
  await settle();
  expect(opened).toEqual([]);
});

test('the look-up of a chat is repeated while there is no connection, but not after a refusal or a long wait', async () => {
  const expectAttempts = async (times: number, failure: { status?: number; delayMs?: number }) => {
    await service.reset();
    await service.fail({ path: APPOINTMENT, ...failure });
    behind({ action: 'appointment_started', appointmentId: 'a1' });
    await waitFor(async () => expect(await service.requests(APPOINTMENT)).toHaveLength(times));
    await settle();
    expect(await service.requests(APPOINTMENT)).toHaveLength(times);
  };
  await expectAttempts(6, { status: 0 });
  await expectAttempts(1, { status: 500 });
  // A screen must not open minutes after the tap.
  http.defaults.timeout = 40;
  await expectAttempts(1, { delayMs: 1000 });
  http.defaults.timeout = 0;
  expect(opened).toEqual([]);
});

test('a message that is still there is marked as arrived, and nothing else is written', async () => {
  const patient = store.getState().auth.user!.user.id;
  await service.realtime.set(`messages/c1${patient}/m1`, { text: '…' });
  const arrives = (messageId: string, consultant = 'c1') =>
    inFront({ action: 'new_message_to_patient', messageId, consultant, patient });
  ['gone', '', 'm1/deeper', 'm1'].forEach((id) => arrives(id));
  arrives('m1', '');
  await waitFor(async () =>
    expect(await service.realtime.get('messages')).toEqual({
      [`c1${patient}`]: { m1: { text: '…', arrive: true } },
    }),
  );
});

test('a call rings with the data of its push, and everything else that opens stays below a call without a way back', async () => {
  await service.reset();
  await service.fail({ path: APPOINTMENT, status: 503, times: 1 });
  await service.fail({ path: APPOINTMENT, status: 200, body: appointment, delayMs: 100 });
  inFront({ action: 'audio', appointmentId: 'a1', consultantName: 'Sara' });
  await waitFor(() => expect(opened).toHaveLength(1));
  expect(store.getState().callAppointment.appointment).toMatchObject({ id: 'a1', consultantName: 'Sara' });
  await waitFor(() => expect(store.getState().callAppointment.appointment?.duration).toBe(30));

  store.dispatch({ type: 'set-call-appointment', payload: null, isFromAdmin: true, callType: 'audio' });
  onScreen({ name: 'call-screen' });
  behind({ action: 'new_prescription', appointmentId: 'a1' });
  behind({ subjectType: 'program_details', subject: 'g1' });
  notice({ type: 'NEW_TICKET_MESSAGE' });
  await settle();
  expect(opened).toEqual([]);
  behind({ action: 'audio', appointmentId: 'a1' });
  await waitFor(() => expect(opened).toMatchObject([{ name: 'incoming-call-screen' }]));
});

test('a message for another patient is neither shown nor opened', async () => {
  const data = { action: 'new_message_to_patient', appointmentId: 'a1', patient: '5f0c'.repeat(6) };
  [inFront, behind, notice].forEach((reach) => reach(data));
  await settle();
  expect(opened).toEqual([]);
  expect(await listDelivered()).toEqual([]);
});

test('without a patient nothing is shown or opened, even if a look-up ends after the sign-out', async () => {
  behind({ action: 'appointment_started', appointmentId: 'a1' });
  store.dispatch({ type: 'auth-reset' });
  inFront({ action: 'new_prescription' });
  behind({ action: 'respond-status-upload' });
  notice({ type: 'NEW_TICKET_MESSAGE' });
  await settle();
  expect(opened).toEqual([]);
  expect(await listDelivered()).toEqual([]);
});

test('pushes are heard from the start, once after a change of the record or the language, and not after a sign-out', async () => {
  const sources: { onmessage?: (event: { data: string }) => void }[] = [];
  Object.assign(globalThis, {
    EventSource: class {
      constructor() {
        sources.push(this);
      }
      onmessage = undefined;
      close() {}
    },
  });
  configureNotices({ pushSource: 'http://service/local/pushes' });
  const arrive = () =>
    act(() => sources[0]!.onmessage!({ data: JSON.stringify(message({ action: 'chat_access_request' })) }));
  const app = (
    <Provider store={store}>
      <PushNotificationWrapper />
    </Provider>
  );
  const uploads = async (count: number) =>
    waitFor(async () => expect(await service.requests('api/patients/push-tokens')).toHaveLength(count));

  recorder.clear();
  await service.fail({ path: 'api/patients/push-tokens', delayMs: 500 });
  const first = render(app);
  await waitFor(() => expect(sources).toHaveLength(1));
  arrive();
  expect(await listDelivered()).toHaveLength(1);
  await removeDelivered();
  await uploads(1);
  act(() => void store.dispatch({ type: 'update-user-info', payload: { isYaqeenVerified: true } }));
  await uploads(2);
  first.unmount();
  render(app);
  await uploads(3);
  await waitFor(() => expect(recorder.calls.at(-1)?.arguments).toEqual(['patient_isYaqeenVerified', 'true']));
  arrive();
  expect(await listDelivered()).toHaveLength(1);

  act(() => void store.dispatch({ type: 'auth-reset' }));
  arrive();
  expect(await listDelivered()).toHaveLength(1);
});

test('a phone that got no push address asks again as soon as it is online', async () => {
  const isOnline = (payload: boolean) =>
    act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));
  isOnline(false);
  const getToken = jest.spyOn(notices, 'getToken').mockRejectedValue(new Error('offline'));
  render(
    <Provider store={store}>
      <PushNotificationWrapper />
    </Provider>,
  );
  await waitFor(() => expect(getToken).toHaveBeenCalledTimes(1));
  getToken.mockResolvedValue('address');
  isOnline(true);
  await waitFor(async () =>
    expect((await service.requests('api/patients/push-tokens')).map(({ body }) => body)).toMatchObject([
      { deviceToken: 'address' },
    ]),
  );
});

test('an old notice of a call only opens the app', async () => {
  onOpenNoti({ data: { action: 'new_call_to_patient' }, sentAt: Date.now() - 660_000 });
  await settle();
  expect(opened).toEqual([]);
});
