import { fireEvent, screen, waitFor } from '@testing-library/react';
import { appointmentsApi } from '@/server/appointments';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

signedInService();

test('help with a session offers to cancel it', async () => {
  const session = (await appointmentsApi('pending')).data.find(({ type }) => type === 'scheduled')!;
  await openScreen('HelpCenter', { appointmentId: session._id });
  await press('Frequently asked questions');
  await press('Can I cancel my session?');
  fireEvent.click(await screen.findByText('Cancel the session'));
  await waitFor(() => expect(inFront()?.name).toBe('ChatCancelAppointmentScreen'), { timeout: 5000 });
  expect(inFront()?.params).toMatchObject({
    appointmentID: session._id,
    cancelReasons: expect.any(Array),
  });
}, 30_000);
