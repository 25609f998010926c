import { endAppointmentCall, forgetRinging, heldChannel } from '@/calls/session';
import { navigationRef } from '@/foundation/navigation';
import { noteServerTime } from '@/foundation/server-time';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { systemCalls } from '@/platform/system-calls';
import { signInToFirebase } from '@/server/realtime';
import { answer, end, ring, settledElsewhere } from './calls';
import { followCaller } from './follow-caller';
import { handleAcceptCall } from './handle-accept-call';
import { callOpening } from './opening';

jest.mock('@/calls/session', () => ({
  endAppointmentCall: jest.fn(),
  endCall: async () => {},
  forgetRinging: jest.fn(),
  heldChannel: jest.fn(),
}));
jest.mock('./follow-caller', () => ({
  ...jest.requireActual('./follow-caller'),
  followCaller: jest.fn(() => () => {}),
}));
jest.mock('./handle-accept-call', () => ({
  ...jest.requireActual('./handle-accept-call'),
  handleAcceptCall: jest.fn(async () => true),
}));
jest.mock('@/server/realtime', () => ({ signInToFirebase: jest.fn(async () => {}) }));
jest.mock('@/platform/device', () => ({ ...jest.requireActual('@/platform/device'), isIos: true }));

const show = jest.spyOn(systemCalls, 'show');
const stop = jest.spyOn(systemCalls, 'end');
const bringToFront = jest.spyOn(systemCalls, 'bringToFront').mockImplementation(() => {});
jest.spyOn(systemCalls, 'tellSettled').mockImplementation(() => {});
const push = (id: string, data: Record<string, string> = {}) =>
  ring({ id, data: { type: 'call', uuid: id, appointment_id: `of ${id}`, consultantName: 'Sara', ...data } });

const signIn = () =>
  store.dispatch({
    type: 'auth-user',
    payload: { access_token: 'token', user: { id: 'p1', name: 'Noura', email: 'n@example.com' } },
  });

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(heldChannel).mockReturnValue(undefined);
  store.dispatch({ type: 'clear-call-appointment' });
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  storage.set('myUserId', 'p1');
  signIn();
});
afterEach(() => jest.useRealTimers());

test('a call rings for the patient who is signed in, and for nobody else', async () => {
  push('for another', { patient: '5f0c'.repeat(6) });
  storage.delete('myUserId');
  push('for nobody');
  expect(show).not.toHaveBeenCalled();
  storage.set('myUserId', 'p1');
  push('a', { patient: 'Noura' });
  await push('b', { consultantName: 'admin' });
  expect(show.mock.calls.map(([{ id, caller }]) => [id, caller])).toEqual([
    ['a', 'Sara'],
    ['b', 'خدمة العملاء'],
  ]);
});

test('a push that has waited for the phone rings no longer, unless only the phone’s clock is wrong', async () => {
  const android = jest.replaceProperty(jest.requireMock('@/platform/device'), 'isIos', false);
  const late = (id: string) => ring({ id, data: { uuid: id }, sentAt: Date.now() - 660_000 });
  await late('late');
  expect([show.mock.calls, stop.mock.calls]).toEqual([[], [['late']]]);
  jest.mocked(signInToFirebase).mockImplementationOnce(async () => {
    noteServerTime(-660_000, -660_000);
    return { uid: 'p1' };
  });
  await late('in time');
  expect(show).toHaveBeenCalledTimes(1);
  noteServerTime(0, 0);
  android.restore();
});

test('of several calls the answered one opens, once the stored sign-in is there', async () => {
  store.dispatch({ type: 'auth-reset' });
  push('first', { call_type: 'audio', callLogId: 'log' });
  push('second');
  const answering = answer('first');
  await jest.advanceTimersByTimeAsync(2000);
  expect(handleAcceptCall).not.toHaveBeenCalled();
  signIn();
  await jest.advanceTimersByTimeAsync(500);
  await answering;
  expect(jest.mocked(handleAcceptCall).mock.calls).toEqual([
    [
      {
        isAudio: true,
        appointmentId: 'of first',
        isFromAdmin: false,
        userId: 'p1',
        callLogId: 'log',
        consultantName: 'Sara',
      },
      expect.any(Function),
    ],
  ]);
});

test('hanging up on the phone’s own screen takes the patient off the air; declining another call does not', async () => {
  push('held');
  push('other');
  void answer('held');
  await jest.advanceTimersByTimeAsync(500);
  push('held');
  end('other');
  expect(endAppointmentCall).not.toHaveBeenCalled();
  end('held');
  end('held');
  expect(jest.mocked(endAppointmentCall).mock.calls).toEqual([['of held']]);
});

test('a patient who hangs up before the call has opened is in no call, and has the app back', async () => {
  push('brief');
  void answer('brief');
  end('brief');
  await jest.advanceTimersByTimeAsync(500);
  expect(callOpening.get()).toBeUndefined();
  await jest.advanceTimersByTimeAsync(40_000);
  expect(bringToFront).toHaveBeenCalledTimes(1);

  // All of it happened before the app's code had loaded, which then hears of the push last.
  void answer('briefer');
  end('briefer');
  push('briefer');
  await jest.advanceTimersByTimeAsync(40_000);
  expect(handleAcceptCall).not.toHaveBeenCalled();
});

test('nobody is rung for longer than a minute, nor after the caller has given up; an answered call goes on', async () => {
  push('patient caller');
  jest.advanceTimersByTime(59_000);
  expect(stop).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1000);
  expect(stop.mock.calls).toEqual([['patient caller']]);

  push('brief caller');
  jest.mocked(followCaller).mock.lastCall![2]();
  expect(stop.mock.lastCall).toEqual(['brief caller']);

  stop.mockClear();
  push('answered');
  void answer('answered');
  await jest.advanceTimersByTimeAsync(61_000);
  expect(stop).not.toHaveBeenCalled();
});

test('the phone rings no longer once a patient who has called as well talks to the specialist', () => {
  const join = (uid: number) => {
    store.dispatch({ type: 'set-call-users', payload: { uid, newValue: { isOffline: false } } });
    jest.advanceTimersByTime(500);
  };
  jest.mocked(heldChannel).mockReturnValue('of both');
  push('both');
  push('other');
  join(222);
  expect(stop).not.toHaveBeenCalled();
  join(111);
  expect(stop.mock.calls).toEqual([['both']]);

  // The specialist was faster than the push. An iPhone rings at once, and takes an end only a moment later.
  show.mockClear();
  push('both');
  expect(stop).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(500);
  expect(stop.mock.calls).toEqual([['both'], ['both']]);
  expect(show).not.toHaveBeenCalled();
});

test('customer service that calls again rings, also if its last call was never hung up', async () => {
  jest.mocked(heldChannel).mockReturnValue('adminp1');
  const data = { consultantName: 'admin', appointment_id: '' };
  store.dispatch({ type: 'set-call-users', payload: { uid: 444, newValue: { isOffline: false } } });
  await push('again', data);
  jest.advanceTimersByTime(1000);
  expect(show).toHaveBeenCalledTimes(1);
  expect(stop).not.toHaveBeenCalled();
});

test.each([
  ['settled in another tab', (id: string) => settledElsewhere(`of ${id}`)],
  ['declined on the phone’s own screen', end],
])('a call that was %s rings no longer here, and no other is touched', (_where, settle) => {
  const appointment = { _id: 'of mine', id: 'of mine' };
  store.dispatch({
    type: 'set-call-appointment',
    payload: appointment,
    isFromAdmin: false,
    callType: 'audio',
  });
  push('mine');
  push('other');
  settle('other');
  expect(stop.mock.calls).toEqual([['other']]);
  expect(forgetRinging).not.toHaveBeenCalled();
  settle('mine');
  expect(stop.mock.lastCall).toEqual(['mine']);
  expect(forgetRinging).toHaveBeenCalledTimes(1);
});

test.each([
  ['an iPhone after 50 seconds', true, 50_000, true],
  ['an iPhone as its minute runs out', true, 59_500, false],
  ['Android in the same second', false, 59_500, true],
])('whether the end of the ringing on %s is a decline', (id, isIos, after, isDeclined) => {
  const system = jest.replaceProperty(jest.requireMock('@/platform/device'), 'isIos', isIos);
  const payload = { _id: `of ${id}`, id: `of ${id}` };
  store.dispatch({ type: 'set-call-appointment', payload, isFromAdmin: false, callType: 'audio' });
  push(id);
  jest.advanceTimersByTime(after);
  push(`${id}, again`, { appointment_id: payload.id });
  end(id);
  system.restore();
  expect(forgetRinging).toHaveBeenCalledTimes(isDeclined ? 1 : 0);
  expect(stop.mock.calls.flat()).toEqual(isDeclined ? [id, `${id}, again`] : [id]);
});
