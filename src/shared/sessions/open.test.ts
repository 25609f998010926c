import { navigate } from '@/foundation/navigation';
import { type AppointmentRecord } from '@/foundation/store';
import { openSession } from './open';

jest.mock('@/foundation/navigation', () => ({
  ...jest.requireActual<object>('@/foundation/navigation'),
  navigate: jest.fn(),
}));

test.each<[string, Partial<AppointmentRecord>, string]>([
  ['whose insurer was never asked', {}, 'insuranceRequestStatus'],
  ['that is refused', { insurancePreAuthRequestStatus: 'rejected' }, 'insuranceRequestStatus'],
  [
    'that expired after a refusal',
    { status: 'expired', insurancePreAuthRequestStatus: 'rejected' },
    'insuranceRequestStatus',
  ],
  ['that is over, and whose insurer was never asked', { status: 'completed' }, 'appointment-details'],
  ['that is approved', { insurancePreAuthRequestStatus: 'approved' }, 'appointment-details'],
  ['for which the insurer is asked at the booking', { type: 'instant' }, 'appointment-details'],
])('an insured session %s opens where it goes on', (_what, fields, screen) => {
  openSession({
    _id: 'a',
    type: 'scheduled',
    coveredByInsurance: true,
    isInsuranceFollowUp: false,
    ...fields,
  });
  expect(navigate).toHaveBeenLastCalledWith(screen, expect.objectContaining({ appointmentId: 'a' }));
});
