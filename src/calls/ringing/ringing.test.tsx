import { act, waitFor } from '@testing-library/react';
import { holdCalled } from '@/calls/held-call';
import { patientId, pause } from '@/foundation/here';
import { store } from '@/foundation/store';
import { appointmentsApi } from '@/server/appointments';
import { signedInService } from '@/server/testing';
import { inFront, openScreen } from '@/shell/testing';

const service = signedInService();

/** Lets the consultant of the running session call, and returns what leaves a missed call or a text in their chat. */
async function call() {
  const session = (await appointmentsApi('on-going', 1)).data[0]!;
  const consultant = session.consultant!._id;
  const miss = (timestamp = Date.now(), from = consultant) =>
    service.realtime.set(`messages/${consultant}${patientId()}/z${timestamp}`, {
      callType: 'missed-audio-call',
      from,
      timestamp,
    });
  const write = (text: string) =>
    service.realtime.set(`messages/${consultant}${patientId()}/z${Date.now()}`, {
      type: 'text',
      message: text,
      from: consultant,
      timestamp: Date.now(),
    });
  const ring = async () => {
    holdCalled({ appointmentId: session._id, callType: 'audio' });
    await openScreen('incoming-call-screen', { callType: 'audio' });
    expect(inFront()?.name).toBe('incoming-call-screen');
  };
  return { ring, miss, write };
}

test('a call rings no longer than its caller waits', async () => {
  const { ring, miss } = await call();
  await ring();
  await waitFor(async () => {
    // The caller is followed once the chat has been read. What was missed before that doesn't count.
    await miss();
    expect(inFront()?.name).toBe('home-bottom-tabs');
  });
});

describe('after a minute', () => {
  beforeEach(() => jest.useFakeTimers({ advanceTimers: true }));
  afterEach(() => jest.useRealTimers());

  async function ringsOn() {
    // Until the chat has been read.
    await act(() => pause(500));
    await act(() => jest.advanceTimersByTimeAsync(50_000));
    expect(inFront()?.name).toBe('incoming-call-screen');
    await act(() => jest.advanceTimersByTimeAsync(11_000));
    return inFront()?.name === 'incoming-call-screen';
  }

  test.each([
    ['a caller who waits still rings', 20, true],
    ['one who may have given up before the app heard of it doesn’t', 1, false],
  ])('%s', async (_who, minutesSinceMissed, isRinging) => {
    const { ring, miss, write } = await call();
    await miss(Date.now() - minutesSinceMissed * 60_000);
    await write('I tried to call you');
    await ring();
    if (isRinging) {
      // The patient's own call, which the consultant now returns, can reach the chat late.
      await act(() => pause(500));
      await miss(Date.now(), patientId());
    }
    expect(await ringsOn()).toBe(isRinging);
  });

  test('one who calls as the session begins does, though the servers’ record is older than that', async () => {
    const session = (await appointmentsApi('on-going', 1)).data[0]!;
    await service.fail({
      path: 'api/appointments/:id',
      status: 200,
      body: { ...session, status: 'pending' },
    });
    await (await call()).ring();
    expect(await ringsOn()).toBe(true);
    // Any other status would hang up an answered call.
    expect(store.getState().callAppointment.appointment).toMatchObject({
      uniqueID: session.uniqueID,
      status: 'on-going',
    });
  });

  test('one of whom nothing is known doesn’t', async () => {
    await service.fail({ path: 'api/appointments/:id', delayMs: 60_000 });
    holdCalled({ appointmentId: 'unknown', callType: 'audio' });
    await openScreen('incoming-call-screen', { callType: 'audio' });
    expect(await ringsOn()).toBe(false);
  });
});
