import { waitFor } from '@testing-library/react';
import { patientId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { signedInService } from '@/server/testing';
import { awaitSpecialist, noteSeen } from '@/shared/sessions/awaited';
import { sentPurchases } from './sent-purchases';

const service = signedInService();

test.each([
  ['instant', 'session'],
  ['insuranceInstant', 'session'],
  ['scheduled', undefined],
])(
  'a session (%s) that is paid after the app was closed at the bank’s page: awaited is %s',
  async (kind, awaited) => {
    storage.clearAll();
    awaitSpecialist('in vain');
    noteSeen('in vain');
    const sent = { id: kind, patientId: patientId(), sentAt: Date.now(), state: 'open', receipt: { kind } };
    const named = { ...sent, paymentId: `pay-${kind}`, appointmentId: 'session' };
    storage.set('@sentPurchases', JSON.stringify([named]));
    sentPurchases.resume();
    await service.realtime.set(`wallet-transactions/${named.paymentId}`, { status: 'SUCCESS' });
    await waitFor(() => expect(storage.getString('@sentPurchases')).toBeUndefined());
    expect(storage.getString('@awaitedSession')).toBe(awaited);
  },
);
