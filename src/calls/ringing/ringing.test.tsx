import { act, waitFor } from '@testing-library/react';
import { holdCalled } from '@/calls/held-call';
import { patientId } from '@/foundation/here';
import { appointmentsApi } from '@/server/appointments';
import { signedInService } from '@/server/testing';
import { inFront, openScreen } from '@/shell/testing';

const service = signedInService();

test('a call rings no longer than its caller waits', async () => {
  const session = (await appointmentsApi('on-going', 1)).data[0]!;
  holdCalled({ appointmentId: session._id, callType: 'audio' });
  await openScreen('incoming-call-screen', { callType: 'audio' });
  expect(inFront()?.name).toBe('incoming-call-screen');

  const consultant = session.consultant!._id;
  await waitFor(async () => {
    // The caller is followed once the chat has been read. What was missed before that doesn't count.
    await service.realtime.set(`messages/${consultant}${patientId()}/z${Date.now()}`, {
      callType: 'missed-audio-call',
      from: consultant,
      timestamp: Date.now(),
    });
    expect(inFront()?.name).toBe('home-bottom-tabs');
  });
});

test('a call of whose caller nothing is known rings for a minute', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  await service.fail({ path: 'api/appointments/:id', status: 500 });
  holdCalled({ appointmentId: 'unknown', callType: 'audio' });
  await openScreen('incoming-call-screen', { callType: 'audio' });
  await act(() => jest.advanceTimersByTimeAsync(50_000));
  expect(inFront()?.name).toBe('incoming-call-screen');
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(inFront()?.name).toBe('home-bottom-tabs');
  jest.useRealTimers();
});
