import { waitFor } from '@testing-library/react';
import { answer, ring } from '@/calls/background/calls';
import { setCallAppointment } from '@/calls/held-call/set-call-appointment';
import { fakeEngine, tellEngine } from '@/calls/testing';
import { setMissedCallMessage } from './call-log';
import { navigationRef } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { patientId } from '@/foundation/here';
import { store } from '@/foundation/store';
import { checkPermission } from '@/platform/permissions';
import { systemCalls } from '@/platform/system-calls';
import { setSessionEnding } from '@/server/session/ending';
import { signedInService } from '@/server/testing';
import {
  callLostAt,
  callNotice,
  CallUid,
  endCall,
  endLostCall,
  followMute,
  forgetRinging,
  heldChannel,
  sendWanted,
  startCall,
  switchCamera,
  switchMicrophone,
} from '.';

jest.mock('@/platform/call-engine', () => ({
  callEngine: jest.requireActual<typeof import('@/calls/testing')>('@/calls/testing').fakeEngine,
}));

jest.mock('@/platform/permissions', () => ({
  ...jest.requireActual('@/platform/permissions'),
  checkPermission: jest.fn(async () => 'granted'),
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

test('a call that is answered on the phone’s own screen during another doesn’t end there with the other', async () => {
  const open = new Set<string>();
  const mocked = [
    jest.spyOn(systemCalls, 'opened').mockImplementation((id) => void open.add(id)),
    jest.spyOn(systemCalls, 'endAll').mockImplementation(() => open.clear()),
    jest.spyOn(systemCalls, 'bringToFront').mockImplementation(),
    jest.spyOn(systemCalls, 'tellSettled').mockImplementation(),
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true),
    jest.spyOn(navigationRef, 'navigate').mockImplementation(),
  ];
  storage.set('myUserId', patientId()!);

  await talkWithSupport();
  ring({ id: 'second', data: { appointment_id: 'a1', consultantName: 'Sara' } });
  void answer('second');
  await waitFor(() => expect(open.size).toBe(1));
  // Its screen begins the call, which takes the place of whatever is held.
  await startCall(ofConsultant);
  expect([heldChannel(), ...open]).toEqual(['a1', 'second']);
  mocked.forEach((spy) => spy.mockRestore());
});

test('a call that could not begin says so until the patient tries again', async () => {
  jest.spyOn(fakeEngine, 'join').mockRejectedValueOnce(new Error('no engine'));
  store.dispatch(setCallAppointment(appointment, false, 'audio'));
  expect(await startCall(ofConsultant)).toBe(false);
  expect(callNotice.get().show).toBe(true);
  expect(await startCall(ofConsultant)).toBe(true);
  expect(callNotice.get().show).toBe(false);
  tellEngine('lost');
  expect(callNotice.get().show).toBe(true);
});

test('what was pressed in one call switches nothing on in the next', async () => {
  await talkWithSupport();
  const pressed = [switchMicrophone(false), switchCamera(true)];
  await endCall();
  store.dispatch(setCallAppointment(appointment, false, 'audio'));
  await startCall({ ...ofConsultant, callType: 'audio' });
  expect(await Promise.all(pressed)).toEqual([false, false]);
  expect(slice().users).toEqual({ patientUid: { uid: CallUid.patient, isOffline: false } });
});

test.each([
  ['as soon as the patient wants to sign out', () => setSessionEnding(true)],
  ['when the patient is gone', () => store.dispatch({ type: 'auth-reset' })],
])('nobody stays on air %s', async (_when, leave) => {
  await talkWithSupport();
  leave();
  await Promise.resolve();
  expect(fakeEngine.channel()).toBeUndefined();
  setSessionEnding(false);
});

test('a lost call stands still, sends everything again once it is joined again, and then makes room for another', async () => {
  const allowed = { microphone: true, camera: true };
  store.dispatch(setCallAppointment(appointment, false, 'video'));
  await startCall(ofConsultant);
  await sendWanted(allowed);
  tellEngine('partyJoined', CallUid.consultant);
  await endLostCall();
  expect(heldChannel()).toBe('a1');

  tellEngine('lost');
  expect(callNotice.get()).toMatchObject({ show: true, tryAgain: expect.any(Function) });
  expect(callLostAt.get()).toBeDefined();
  expect(fakeEngine.channel()).toBeUndefined();
  expect(slice().users).toEqual({
    patientUid: { uid: CallUid.patient, isOffline: true },
    consultantUid: { uid: CallUid.consultant, isOffline: true },
  });

  await startCall(ofConsultant);
  await sendWanted(allowed);
  expect(callLostAt.get()).toBeUndefined();
  expect(slice().users.patientUid).toMatchObject({ isOffline: false, hasAudio: true, hasVideo: true });

  tellEngine('lost');
  await endLostCall();
  expect(heldChannel()).toBeUndefined();
  expect(slice().appointment).toBeNull();
});

test('muted on the phone’s own screen the patient isn’t heard, also from before the call has begun', async () => {
  const isMuted = jest.spyOn(systemCalls, 'isMuted').mockReturnValue(true);
  const show = jest.spyOn(systemCalls, 'setMuted');
  const press = (muted: boolean) => {
    isMuted.mockReturnValue(muted);
    return followMute(muted);
  };
  const isHeard = () => slice().users.patientUid?.hasAudio === true;
  store.dispatch(setCallAppointment(appointment, false, 'audio'));
  await startCall({ ...ofConsultant, callType: 'audio' });
  await sendWanted({ microphone: true, camera: false });
  expect(isHeard()).toBe(false);

  await press(false);
  expect(isHeard()).toBe(true);
  // Whoever changes their mind at once must not stay heard.
  await Promise.all([press(false), press(true)]);
  expect(isHeard()).toBe(false);
  expect(show).not.toHaveBeenCalled();

  // What can't be done is shown there as it is.
  jest.mocked(checkPermission).mockResolvedValueOnce('denied');
  await press(false);
  expect([isHeard(), show.mock.calls]).toEqual([false, [[true]]]);
  await switchMicrophone(true);
  expect(show.mock.lastCall).toEqual([false]);
});
