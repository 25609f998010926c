import { fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { appointmentsApi } from '@/server/appointments';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();

const findSession = async () =>
  (await appointmentsApi('pending')).data.find(({ type }) => type === 'scheduled')!;

test('help with a session offers to cancel it', async () => {
  const session = await findSession();
  await openScreen('HelpCenter', { appointmentId: session._id });
  await press('Frequently asked questions');
  await press('Can I cancel my session?');
  fireEvent.click(await screen.findByText('Cancel the session'));
  await waitFor(() => expect(inFront()?.name).toBe('ChatCancelAppointmentScreen'));
  expect(inFront()?.params).toMatchObject({
    appointmentID: session._id,
    cancelReasons: expect.any(Array),
  });
});

test('help from elsewhere doesn’t touch the session whose chat is open below', async () => {
  await store.dispatch(setCurrentAppointment(await findSession()));
  await openScreen('HelpCenter');
  await press('Frequently asked questions');
  await press('When do I get my refund?');
  await screen.findByText(/^At once to your wallet/);
  expect(screen.queryByText('Ask for a refund')).toBeNull();
});

test('a link in an answer ends before the full stop, and keeps its own brackets', async () => {
  const comment = 'See https://halvio.example/terms_(new).';
  await service.fail({
    path: 'v2.0/api/tickets',
    status: 200,
    body: { data: [{ _id: 't', ticketNumber: 7, comment }], page: 1, pageCount: 1 },
  });
  const open = jest.spyOn(window, 'open').mockReturnValue(null);
  await openScreen('tickets-screen');
  fireEvent.click(await screen.findByRole('button', { name: /#7/ }));
  fireEvent.click(await screen.findByText(comment));
  await waitFor(() => expect(open).toHaveBeenCalled());
  expect(String(open.mock.calls[0]![0])).toBe('https://halvio.example/terms_(new)');
});

test('what is written to the staff stays when the session arrives', async () => {
  const session = await findSession();
  await service.fail({ path: 'api/appointments/:id', delayMs: 500 });
  await openScreen('tickets-screen', { appointmentId: session._id });
  await press('New request');
  const field = await screen.findByRole('textbox');
  fireEvent.change(field, { target: { value: 'Nobody came' } });
  await waitFor(() => expect(store.getState().currentAppointment.appointment?._id).toBe(session._id));
  expect(screen.getByRole('textbox')).toHaveProperty('value', 'Nobody came');
});

test('a request that is sent before its session is there is still about that one', async () => {
  const session = await findSession();
  await service.fail({ path: 'api/appointments/:id', delayMs: 20_000, times: 1 });
  await openScreen('tickets-screen', { appointmentId: session._id });
  await press('New request');
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'Nobody came' } });
  fireEvent.click(screen.getByRole('radio', { name: 'Complaint' }));
  await press('Send');
  await screen.findAllByText('We have your request');
  const [filed] = await service.requests('api/tickets');
  expect(filed!.body).toMatchObject({ reason: 'Nobody came', appointment: session._id });
});
