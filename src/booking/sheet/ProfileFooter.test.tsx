import { idOf } from '@local-service/records';
import { act, screen, waitFor } from '@testing-library/react';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { openScreen, press } from '@/shell/testing';

const service = signedInService();

test.each([
  ['is told that only former patients are taken', false],
  ['who has gone on meanwhile isn’t interrupted', true],
])('a patient %s', async (_what, isGone) => {
  const consultant = { _id: 'c', cost: 300, allowOnlyOldPatientsBooking: true };
  await service.fail({ path: 'api/consultants', status: 200, body: [consultant] });
  const body = { hasOldAppointments: false };
  await service.fail({ path: 'api/check-old-appointments', status: 200, body, delayMs: 1000 });
  await openScreen('consultant-profile', { id: 'c' });
  await press('Book now');
  if (isGone) act(() => navigate('patientQuestions', { consultantId: 'c' }));
  await waitFor(async () => expect(await service.requests('api/check-old-appointments')).toHaveLength(1));
  await act(() => new Promise((answered) => setTimeout(answered, 1500)));
  expect(screen.queryAllByRole('dialog')).toHaveLength(isGone ? 0 : 1);
  if (!isGone) expect(screen.getAllByText(strings.onlyFormerPatients)).not.toHaveLength(0);
});

test('a hasty second tap on “Book now” takes nothing from what the sheet has begun with', async () => {
  await openScreen('consultant-profile', { id: idOf('consultant', 2), isGoldenWarranty: true });
  await press('Book now');
  await press('Book now');
  await press('Next');
  await screen.findByText('Choose a day and time');
});
