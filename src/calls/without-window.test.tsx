import { act, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { patientId } from '@/foundation/here';
import { navigationRef, releaseWaitingNavigation } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { startTask, stopTask } from '@/platform/background-task';
import { signedInService } from '@/server/testing';
import { ScreenBoundary } from '@/shell/navigation/ScreenBoundary';
import { inFront, openScreens } from '@/shell/testing';
import { CallHandler } from './bars/CallHandler';
import { keepRunning } from './bars/keep-running';
import CallScreen from './call-screen/CallScreen';
import { setCallAppointment } from './held-call';
import { endWithSession } from './held-call/end-with-session';
import { endCall, heldChannel, startCall } from './session';

jest.mock('@/platform/call-engine', () => ({
  callEngine: jest.requireActual<typeof import('@/calls/testing')>('@/calls/testing').fakeEngine,
  askForHeadset: async () => {},
}));
jest.mock('@/platform/background-task', () => ({ startTask: jest.fn(), stopTask: jest.fn(async () => {}) }));

signedInService();

async function talkWithSupport(Screen = CallScreen) {
  store.dispatch(setCallAppointment(null, true, 'audio', 'log'));
  const params = {
    channelName: `admin${patientId()}`,
    callType: 'audio',
    isFromAdmin: true,
    callLogId: 'log',
  };
  const window = openScreens({ 'call-screen': Screen }, params);
  await waitFor(() => expect(heldChannel()).toBe(params.channelName));
  return { params, window };
}

test('a call with customer service ends with its screen, since no bar leads back to it', async () => {
  await talkWithSupport();
  act(() => navigationRef.goBack());
  await waitFor(() => expect(heldChannel()).toBeUndefined());
});

test('… also when the screen has failed and shows nothing of it', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let fail = () => {};
  function Part() {
    const [hasFailed, setFailed] = useState(false);
    fail = () => setFailed(true);
    if (hasFailed) throw new Error('a part of the screen');
    return null;
  }
  await talkWithSupport(() => (
    <ScreenBoundary>
      <CallScreen />
      <Part />
    </ScreenBoundary>
  ));
  act(() => fail());
  act(() => navigationRef.goBack());
  await waitFor(() => expect(heldChannel()).toBeUndefined());
});

test('a call with customer service outlives its window, and the next one leads back to it', async () => {
  const { params, window } = await talkWithSupport();
  window.unmount();
  expect(heldChannel()).toBe(params.channelName);

  await openScreens({ walletPage: CallHandler });
  act(releaseWaitingNavigation);
  expect(inFront()).toMatchObject({ name: 'call-screen', params });
  await endCall();
});

test('without a window a call goes on until its session ends', async () => {
  keepRunning();
  endWithSession();
  const appointment = { _id: 'a1', id: 'a1', status: 'on-going', end_time: Date.now() + 1000 };
  store.dispatch(setCallAppointment(appointment, false, 'audio'));
  await startCall({ channelName: 'a1', callType: 'audio' });
  expect(startTask).toHaveBeenCalledTimes(1);
  expect(stopTask).not.toHaveBeenCalled();
  await waitFor(() => expect(heldChannel()).toBeUndefined());
  expect(stopTask).toHaveBeenCalledTimes(1);
});
