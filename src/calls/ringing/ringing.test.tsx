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
  // The caller is followed once the chat has been read.
  await act(() => new Promise((done) => setTimeout(done, 1000)));
  expect(inFront()?.name).toBe('incoming-call-screen');

  const consultant = session.consultant!._id;
  await service.realtime.set(`messages/${consultant}${patientId()}/z`, {
    callType: 'missed-audio-call',
    from: consultant,
    timestamp: Date.now(),
  });
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
});
