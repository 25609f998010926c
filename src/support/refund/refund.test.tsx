import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigate } from '@/foundation/navigation';
import { appointmentsApi } from '@/server/appointments';
import { tell } from '@/server/notifications/tell';
import { signedInService } from '@/server/testing';
import { openScreen, press } from '@/shell/testing';

jest.mock('@/server/notifications/tell', () => ({ tell: jest.fn() }));

const service = signedInService();

test('whoever was led away from a refund hears that its reply got lost, and doesn’t ask for it twice', async () => {
  const [session] = (await appointmentsApi('pending')).data;
  await openScreen('refund-survey-screen', { appointmentId: session!._id });
  fireEvent.click((await screen.findAllByRole('checkbox'))[0]!);
  const answer = await service.hold({ path: 'v2.0/api/tickets/normal', status: 0 });
  await press('Confirm');
  await waitFor(async () => expect(await service.requests('v2.0/api/tickets/normal')).toHaveLength(1));
  act(() => navigate('notification'));
  await answer();
  await waitFor(() =>
    expect(tell).toHaveBeenCalledWith(expect.any(String), expect.stringContaining('before you try again')),
  );
});
