import { ChatContext } from '@/chat/chat-context';
import { act, renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { onEndCall } from '@/calls/session/call-log';
import { store } from '@/foundation/store';
import { checkPermission, type PermissionKind } from '@/platform/permissions';
import { signedInService } from '@/server/testing';
import { useChatCall } from './use-chat-call';

const mockNavigate = jest.fn();
jest.mock('@/foundation/navigation/hooks', () => ({
  useRootNavigation: () => ({ isFocused: () => true, navigate: mockNavigate }),
}));
jest.mock('@/platform/permissions', () => ({ checkPermission: jest.fn(), requestPermission: jest.fn() }));

const service = signedInService();
const appointment = { _id: 'a1', id: 'a1', status: 'on-going' };

/** Calls with the rights that the device has given, and tells what the chat was asked to show and keep. */
async function call(
  callType: 'audio' | 'video',
  { status = 'on-going', granted = [] as PermissionKind[], callEndTime = Infinity },
) {
  const asked: PermissionKind[] = [];
  jest.mocked(checkPermission).mockImplementation(async (kind) => {
    asked.push(kind);
    return granted.includes(kind) ? 'granted' : 'blocked';
  });
  const told: string[] = [];
  const given: Record<string, unknown> = {
    appointment: { ...appointment, status },
    velmorAppointment: { callEndTime },
  };
  // Every setter of the chat notes its call.
  const chat = new Proxy({} as never, {
    get: (_chat, name: string) =>
      name.startsWith('set') ? (value: unknown) => told.push(`${name.slice(3)} ${value}`) : given[name],
  });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ChatContext value={chat}>{children}</ChatContext>
    </Provider>
  );
  const { result } = renderHook(() => useChatCall(), { wrapper });
  await act(() => result.current(callType));
  return { asked, told };
}

beforeEach(() => {
  mockNavigate.mockClear();
  store.dispatch({ type: 'clear-call-appointment' });
});

test.each([
  ['audio', { callEndTime: 1, status: 'completed' }, [], ['ShowWarningVelmorModal true']],
  ['audio', { status: 'pending' }, [], ['ShowWarningModal true']],
  ['video', {}, ['microphone'], ['PermissionType mic', 'ShowPermissionModal true']],
  [
    'video',
    { granted: ['microphone' as const] },
    ['microphone', 'camera'],
    ['MicPermission true', 'PermissionType camera', 'ShowPermissionModal true'],
  ],
] as const)(
  'what stands in the way of a call (%s, %j) is told, first things first',
  async (type, how, asked, told) => {
    expect(await call(type, { ...how, granted: [...('granted' in how ? how.granted : [])] })).toEqual({
      asked,
      told,
    });
    expect(mockNavigate).not.toHaveBeenCalled();
    expect(store.getState().callAppointment.appointment).toBeNull();
  },
);

test('a call that nobody answers is told of in the chat, and one that the other side began is not', async () => {
  await service.fail({ path: 'api/appointments/a1/chat', status: 200, body: {}, times: 2 });
  const { asked } = await call('audio', { granted: ['microphone'] });
  expect(asked).toEqual(['microphone']);
  expect(mockNavigate).toHaveBeenCalledWith('call-screen', { channelName: 'a1', callType: 'audio' });
  const held = store.getState().callAppointment.appointment;
  expect(held).toMatchObject(appointment);

  // Another press leads back to it.
  await call('video', { granted: ['microphone', 'camera'] });
  const back = { channelName: 'a1', callType: 'audio' };
  expect(mockNavigate).toHaveBeenLastCalledWith('call-screen', back, { pop: true });

  // The one that the patient leaves for this call ends after it was begun.
  await onEndCall(true, true, { _id: 'a0' });
  await onEndCall(false, true, held);
  await onEndCall(false, true, held);
  const posted = await service.requests('api/appointments/a1/chat');
  expect(posted.map(({ body }) => body)).toEqual([
    expect.objectContaining({ type: 'missed-audio-call', callType: 'missed-audio-call', appointment: 'a1' }),
  ]);
});
