import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigate } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { signedInService } from '@/server/testing';
import { inFront, openScreens, press } from '@/shell/testing';
import DoneSuccessfully from '../cancel/DoneSuccessfully';
import AppointmentSurvey from './AppointmentSurvey';

const service = signedInService();
const path = 'v2.0/api/survey/quality-surveys';

function open(rate: number, appointmentId = 'a') {
  void store.dispatch(
    setCurrentAppointment({ _id: appointmentId, rate: { rate }, consultant: { _id: 'c' } }),
  );
  openScreens(
    { 'appointment-survey': AppointmentSurvey, 'done-successfully': DoneSuccessfully },
    { appointmentId },
  );
}

test('every question wants an answer, "no" is one, and a failure leaves all of them in place', async () => {
  open(5);
  await press('Send');
  expect(screen.getAllByText(/\(Required\)/)).toHaveLength(11);
  for (const answer of screen.getAllByLabelText(/^(No|Hardly)$/)) fireEvent.click(answer);
  expect(screen.queryByText(/\(Required\)/)).toBeNull();

  await service.fail({ path, status: 500, times: 1 });
  await press('Send');
  await screen.findByText(/^We couldn’t send your answers/);
  await service.fail({ path, status: 200, body: {} });
  await press('Send', 2);
  await screen.findByText('Thank you for your answers');
  const [failed, sent, ...more] = (await service.requests(path)).map(({ body }) => body as object);
  expect(more).toEqual([]);
  expect(failed).toEqual(sent);
  const { appointment, ...answers } = sent as Record<string, unknown>;
  expect(appointment).toBe('a');
  expect(Object.values(answers).toSorted()).toEqual([...Array(8).fill(2), false, false, false]);
  expect(store.getState().currentAppointment.appointment?.surveyRate).toBe(true);

  await press('Done');
  await waitFor(() =>
    expect(inFront()).toMatchObject({ name: 'share-with-community', params: { consultantId: 'c' } }),
  );
});

test('after fewer stars the way back is open, and the answers are still there later', async () => {
  open(4, 'b');
  const answer = () => screen.getAllByLabelText('Hardly')[0]!;
  fireEvent.click(answer());
  await press('Back');
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
  act(() => navigate('appointment-survey', { appointmentId: 'b' }));
  expect(answer().getAttribute('aria-checked')).toBe('true');
});
