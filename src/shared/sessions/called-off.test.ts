import { act, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { appointmentKey } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService } from '@/server/testing';
import { isOff, useCalledOff, wordsOfCalledOff } from './called-off';

const service = signedInService();

const waiting = { _id: 'instant', type: 'instant', status: 'pending' };
const insured = { ...waiting, coveredByInsurance: true, isInsuranceFollowUp: false };
const refused = { ...insured, insurancePreAuthRequestStatus: 'rejected' };

test.each([
  ['is cancelled', { ...waiting, status: 'cancelled' }, 'nobodyTookSession'],
  ['isn’t paid by the insurer', refused, 'insuranceApprovalRejectedInfo'],
  [
    'is refused by the insurer and cancelled',
    { ...refused, status: 'cancelled' },
    'insuranceApprovalRejectedInfo',
  ],
  ['is taken by a consultant', { ...waiting, consultant: { _id: 'c' }, status: 'completed' }, undefined],
  ['is looked at by the insurer', { ...insured, insurancePreAuthRequestStatus: 'pending' }, undefined],
] as const)(
  'a patient who waits for a session that %s is told at once whether to go on',
  async (_what, now, title) => {
    const known = () => queryClient.getQueryData(appointmentKey(waiting._id));
    await service.fail({ path: 'api/appointments/:id', status: 200, body: waiting });
    const { result } = renderAccessor(() => useCalledOff(waiting._id));
    await waitFor(() => expect(known()).toMatchObject(waiting));
    expect(result.current).toBeUndefined();

    // The service uses the reply of the more exact path.
    await service.fail({ path: 'api/appointments/instant', status: 200, body: now });
    await service.realtime.set(`appointment-status/${waiting._id}`, { status: now.status, end_time: 1 });
    await waitFor(() => expect(known()).toMatchObject(now));
    await waitFor(() =>
      expect(result.current && wordsOfCalledOff(result.current).title).toBe(title && strings[title]),
    );
  },
  15_000,
);

test('a patient who comes back to the app is told, even if the insurer’s push came meanwhile', async () => {
  await service.fail({ path: 'api/appointments/:id', status: 200, body: insured });
  const { result } = renderAccessor(() => useCalledOff(waiting._id));
  await waitFor(() => expect(queryClient.getQueryData(appointmentKey(waiting._id))).toMatchObject(insured));
  // The first value from the database makes it read the session once more.
  await act(() => new Promise((done) => setTimeout(done, 1000)));
  await service.fail({ path: 'api/appointments/instant', status: 200, body: refused });
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  visibility.mockRestore();
  await waitFor(() => expect(result.current).toMatchObject(refused));
});

test('a session that is cancelled after a consultant had it isn’t called one that nobody took', () => {
  const taken = { _id: 'a', status: 'cancelled', consultant: { _id: 'c' } };
  expect(isOff(taken)).toBe(true);
  expect(wordsOfCalledOff(taken).title).toBe(strings.Cancel_session_successfully);
});
