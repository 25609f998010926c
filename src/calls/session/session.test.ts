import { waitFor } from '@testing-library/react';
import { setCallAppointment } from '@/calls/held-call/set-call-appointment';
import { fakeEngine, tellEngine } from '@/calls/testing';
import { setMissedCallMessage } from '@/chat/call-log/call-log';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { CallUid, endCall, forgetRinging, startCall } from '.';

jest.mock('@/platform/call-engine', () => ({
  callEngine: jest.requireActual<typeof import('@/calls/testing')>('@/calls/testing').fakeEngine,
}));

const service = signedInService();
const appointment = { _id: 'a1', id: 'a1', status: 'on-going', consultant: { _id: 'c1', name: 'Sara' } };
const slice = () => store.getState().callAppointment;
const support = { channelName: 'admin1', callType: 'audio', isFromAdmin: true, callLogId: 'log' } as const;
const ofConsultant = { channelName: 'a1', callType: 'video' } as const;

async function talkWithSupport() {
  store.dispatch(setCallAppointment(null, true, 'audio', 'log'));
  await startCall(support);
  tellEngine('partyJoined', CallUid.support);
}

afterEach(endCall);

test('a call is reported as ended once, whoever ends it, and never as missed once the consultant was there', async () => {
  setMissedCallMessage(false, appointment);
  store.dispatch(setCallAppointment(appointment, false, 'video'));
  await startCall({ ...ofConsultant, callLogId: 'log' });
  tellEngine('partyJoined', CallUid.consultant);
  tellEngine('partyLeft', CallUid.consultant);
  // Its screen is opened again.
  await startCall({ ...ofConsultant, callLogId: 'log' });
  await Promise.all([endCall(), endCall()]);

  expect(slice()).toMatchObject({ appointment: null, callStartTime: null, users: {} });
  const sent = async (path: string, field: string) =>
    (await service.requests(path)).map(({ body }) => (body as Record<string, string>)[field]).toSorted();
  await waitFor(async () => {
    expect(await sent('api/calls/logs', 'action')).toEqual(['END', 'START']);
    expect(await sent('api/appointments/:id/chat', 'type')).toEqual([
      'video-call-ended',
      'video-call-started',
    ]);
  });
});

test('a second call that is declined leaves the first as it was; answered, it ends the first', async () => {
  await talkWithSupport();
  const before = slice();
  store.dispatch(setCallAppointment(appointment, false, 'video'));
  forgetRinging();
  expect(slice()).toEqual(before);
  expect(fakeEngine.channel()).toBe('admin1');

  store.dispatch(setCallAppointment(appointment, false, 'video'));
  await startCall(ofConsultant);
  expect(fakeEngine.channel()).toBe('a1');
  expect(slice()).toMatchObject({
    appointment: { consultantName: 'Sara' },
    isFromAdmin: false,
    callStartTime: null,
  });
  expect(Object.keys(slice().users)).toEqual(['patientUid']);
});

test('nobody stays on air after signing out', async () => {
  await talkWithSupport();
  store.dispatch({ type: 'auth-reset' });
  await Promise.resolve();
  expect(fakeEngine.channel()).toBeUndefined();
});
