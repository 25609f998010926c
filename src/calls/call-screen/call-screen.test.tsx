import { waitFor } from '@testing-library/react';
import { setCallAppointment } from '@/calls/held-call';
import { endCall } from '@/calls/session';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { openScreen } from '@/shell/testing';

jest.mock('@/platform/call-engine', () => ({
  callEngine: jest.requireActual<typeof import('@/calls/testing')>('@/calls/testing').fakeEngine,
  askForHeadset: async () => {},
}));
jest.mock('@/foundation/permissions', () => ({
  ...jest.requireActual('@/foundation/permissions'),
  getAndRequestMicPermission: async () => true,
  // Behind a locked phone nobody sees this question.
  getAndRequestCameraPermission: () => new Promise(() => {}),
}));

signedInService();

test('the patient is heard while the question about the camera is open', async () => {
  const appointment = { _id: 'a1', id: 'a1', status: 'on-going', end_time: Date.now() + 600_000 };
  store.dispatch(setCallAppointment(appointment, false, 'video'));
  await openScreen('call-screen', { channelName: 'a1', callType: 'video' });
  await waitFor(() => expect(store.getState().callAppointment.users.patientUid?.hasAudio).toBe(true));
  await endCall();
});
