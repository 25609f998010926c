import { waitFor } from '@testing-library/react';
import { reduxStorage, storage } from '@/foundation/storage';
import { strings } from '@/foundation/strings';
import { systemCalls } from '@/platform/system-calls';
import { getAppointmentById } from '@/server/appointments';
import { signOutOfFirebase } from '@/server/realtime';
import { localService } from '@local-service/testing';
import { ring } from './calls';

const service = localService();
beforeEach(() => service.reset());
afterEach(signOutOfFirebase);

test('a closed app says in the patient’s language who calls, and hears of a caller who has given up', async () => {
  const session = await service.session();
  const userId = session.user.id;
  storage.set('myUserId', userId);
  const slices = { auth: { user: session }, rtl: { rtl: false }, _persist: { version: -1 } };
  const record = Object.entries(slices).map(([name, slice]) => [name, JSON.stringify(slice)]);
  await reduxStorage.setItem('persist:root', JSON.stringify(Object.fromEntries(record)));
  const show = jest.spyOn(systemCalls, 'show');
  const stop = jest.spyOn(systemCalls, 'end');

  await ring({ id: 'support', data: { consultantName: 'admin' } });
  expect(show.mock.lastCall?.[0].caller).toBe('Customer service');
  expect(strings.getLanguage()).toBe('en');

  const { appointmentId } = await service.consultant('write', { message: 'أهلًا' });
  await ring({ id: 'session', data: { appointment_id: appointmentId!, consultantName: 'Sara' } });
  const { consultant } = await getAppointmentById(appointmentId!);
  await waitFor(async () => {
    // The caller is followed once the chat has been read.
    const missed = { callType: 'missed-audio-call', from: consultant!._id, timestamp: Date.now() };
    await service.realtime.set(`messages/${consultant!._id}${userId}/z${Date.now()}`, missed);
    expect(stop.mock.calls).toEqual([['session']]);
  });
});
