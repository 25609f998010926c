import { endAppointmentCall, forgetRinging } from '@/calls/session';
import { navigationRef } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { systemCalls } from '@/platform/system-calls';
import { answer, end, ring, settledElsewhere } from './calls';
import { followCaller } from './follow-caller';
import { handleAcceptCall } from './handle-accept-call';

jest.mock('@/calls/session', () => ({
  endAppointmentCall: jest.fn(),
  endCall: async () => {},
  forgetRinging: jest.fn(),
  heldChannel: () => undefined,
}));
jest.mock('./follow-caller', () => ({
  ...jest.requireActual('./follow-caller'),
  followCaller: jest.fn(() => () => {}),
}));
jest.mock('./handle-accept-call', () => ({
  ...jest.requireActual('./handle-accept-call'),
  handleAcceptCall: jest.fn(async () => true),
}));
jest.mock('@/platform/device', () => ({ ...jest.requireActual('@/platform/device'), isIos: true }));

const show = jest.spyOn(systemCalls, 'show');
const stop = jest.spyOn(systemCalls, 'end');
jest.spyOn(systemCalls, 'bringToFront').mockImplementation(() => {});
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
  jest.clearAllMocks();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  storage.set('myUserId', 'p1');
  signIn();
});
afterEach(() => jest.useRealTimers());

test('a call rings for the patient who is signed in, and for nobody else', () => {
  push('for another', { patient: '5f0c'.repeat(6) });
  storage.delete('myUserId');
  push('for nobody');
  expect(show).not.toHaveBeenCalled();
  storage.set('myUserId', 'p1');
  push('a', { patient: 'Noura' });
  push('b', { consultantName: 'admin' });
  expect(show.mock.calls.map(([{ id, caller }]) => [id, caller])).toEqual([
    ['a', 'Sara'],
    ['b', 'خدمة العملاء'],
  ]);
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

test('a patient who hangs up before the call has opened is in no call', async () => {
  push('brief');
  void answer('brief');
  end('brief');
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

test('what another tab has settled rings no longer here, and no other call is touched', () => {
  const appointment = { _id: 'of mine', id: 'of mine' };
  store.dispatch({
    type: 'set-call-appointment',
    payload: appointment,
    isFromAdmin: false,
    callType: 'audio',
  });
  push('mine');
  push('other');
  settledElsewhere('of other');
  expect(stop.mock.calls).toEqual([['other']]);
  expect(forgetRinging).not.toHaveBeenCalled();
  settledElsewhere('of mine');
  expect(stop.mock.lastCall).toEqual(['mine']);
  expect(forgetRinging).toHaveBeenCalledTimes(1);
});
