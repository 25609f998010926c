import { waitFor } from '@testing-library/react';
import { patientId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { appointmentsCountKey } from '@/server/appointments';
import { coursesKey } from '@/server/courses';
import { myProgramsKey } from '@/server/programs';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { awaitSpecialist, noteSeen } from '@/shared/sessions/awaited';
import { sentPurchases } from './sent-purchases';

const service = signedInService();
beforeEach(() => storage.clearAll());

/** The bank tells of it after the app was closed at the bank's page. */
async function payLate(receipt: { kind: string; courseId?: string }) {
  const paymentId = `pay-${receipt.kind}`;
  const sent = { id: receipt.kind, patientId: patientId(), sentAt: Date.now(), state: 'open', receipt };
  storage.set('@sentPurchases', JSON.stringify([{ ...sent, paymentId, appointmentId: 'session' }]));
  sentPurchases.resume();
  await service.realtime.set(`wallet-transactions/${paymentId}`, { status: 'SUCCESS' });
  await waitFor(() => expect(storage.getString('@sentPurchases')).toBeUndefined());
}

test.each([
  ['instant', 'session'],
  ['insuranceInstant', 'session'],
  ['scheduled', undefined],
])('a session (%s) that is paid late: awaited is %s', async (kind, awaited) => {
  awaitSpecialist('in vain');
  noteSeen('in vain');
  await payLate({ kind });
  expect(storage.getString('@awaitedSession')).toBe(awaited);
});

test('that nobody takes a session isn’t told anew because its payment is confirmed late', async () => {
  awaitSpecialist('session');
  noteSeen('session');
  await payLate({ kind: 'instant' });
  awaitSpecialist('next');
  expect(storage.getString('@awaitedSession')).toBe('next');
});

test.each([
  ['scheduled', appointmentsCountKey('patient')],
  ['program', myProgramsKey(false, '')],
  ['course', coursesKey(true, '')],
])('what is paid late (%s) is looked for in the patient’s own list again', async (kind, queryKey) => {
  queryClient.setQueryData(queryKey, { pages: [] });
  await payLate({ kind, courseId: kind === 'course' ? 'c' : undefined });
  expect(queryClient.getQueryState(queryKey)?.isInvalidated).toBe(true);
});
