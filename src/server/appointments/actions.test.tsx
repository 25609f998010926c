import { act, waitFor } from '@testing-library/react';
import { sessionStart, store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { getSchedule } from '@/server/consultants';
import { errorText, NotDoneError, NotConfirmedError } from '@/server/failures';
import { renderAccessor, signedInService } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const patientId = () => store.getState().auth.user!.user.id;
const isAskedAbout = (session: server.SessionRecord) =>
  server.mayBeRated(session, Date.now()) || server.mayBeSurveyed(session, Date.now());
const firstOf = async (status: string) => (await server.appointmentsApi(status, 1)).data[0]!;

type Action<Input> = { mutate: (input: Input) => void; status: string; error: Error | null; data?: unknown };

/** Presses so many times at once, and waits for the result. */
async function press<Input>(useAct: () => Action<Input>, input: Input, times = 1) {
  const { result } = renderAccessor(useAct);
  act(() => {
    for (let pressed = 0; pressed < times; pressed += 1) result.current.mutate(input);
  });
  await waitFor(() => expect(result.current.status).toMatch(/error|success/));
  return result.current;
}

test('a cancelled session is paid back as its reason says, once', async () => {
  const { _id: appointmentId } = await firstOf('pending');
  const { result } = renderAccessor(server.useCancelReasons);
  await waitFor(() => expect(result.current.data).toBeDefined());
  const reason = result.current.data!.find(({ refundPercent }) => refundPercent === 80)!;
  const cancellation = { appointmentId, cancelReason: reason._id };

  expect(await press(server.useCancelAppointment, cancellation, 2)).toMatchObject({
    data: { status: 'cancelled' },
  });
  expect(await service.requests('api/appointments/:id/cancel')).toHaveLength(1);
  expect((await server.getAppointmentById(appointmentId)).status).toBe('cancelled');

  // The reply gets lost, but the server has cancelled the session.
  await service.fail({ path: 'api/appointments/:id/cancel', status: 0, times: 1 });
  const { data } = await press(server.useCancelAppointment, cancellation);
  expect(data).toEqual({ status: 'cancelled' });
  const { error } = await press(server.useCancelAppointment, cancellation);
  expect(errorText(error)).toBe('انتهت هذه الجلسة');
});

test('a session moves to a free time, also when the reply to it gets lost', async () => {
  const { _id: appointmentId, consultant, duration } = await firstOf('pending');
  const durationId = consultant!.acceptedDuration!.find((length) => length.duration === duration)!._id!;
  const schedule = await getSchedule(consultant!._id, durationId);
  const [day] = Object.values(schedule!);
  const slot = day!.slots[0]!;
  const path = 'api/appointments/reschedule';
  const move = async () => (await press(server.useRescheduleAppointment, { appointmentId, slot })).error;

  await service.fail({ path, status: 0, times: 1 });
  expect(await move()).toBeInstanceOf(NotDoneError);
  expect(await service.requests(path)).toHaveLength(1);
  await service.fail({ path, status: 502, times: 1 });
  await service.fail({ path: 'api/appointments/:id', status: 502, times: 1 });
  expect(await move()).toBeInstanceOf(NotConfirmedError);

  await store.dispatch(setCurrentAppointment(await server.getAppointmentById(appointmentId)));
  expect(await move()).toBeNull();
  const start = Date.parse(`${slot.dateValue.slice(0, 10)}T00:00`) + slot.fromValue * 60_000;
  expect(sessionStart(await server.getAppointmentById(appointmentId))).toBe(start);
  expect(sessionStart(store.getState().currentAppointment.appointment!)).toBe(start);
  // The time is taken, but by this same session.
  expect(await move()).toBeNull();
});

test('a rating shows on the card at once; the survey follows', async () => {
  const { result } = renderAccessor(() => server.useMyAppointments({ open: false }));
  const card = () => result.current.data?.find((one) => isAskedAbout(one));
  await waitFor(() => expect(card()).toBeDefined());
  const { _id: appointment, consultant } = card()!;
  expect(server.mayBeRated(card()!, Date.now())).toBe(true);

  const rating = { patient: patientId(), consultant: consultant!._id, appointment, details: 'جيدة' };
  await press(server.useRateConsultant, { ...rating, rate: 5, qualityContact: 4 });
  await waitFor(() => expect(card()).toMatchObject({ _id: appointment, rate: { rate: 5, details: 'جيدة' } }));
  expect(await service.requests('api/appointments')).toHaveLength(1);

  await press(server.useSendQualitySurvey, { appointment, safety: 5, fullSessionTime: false });
  await waitFor(() => expect(card()).toBeUndefined());
  // When the first reply was lost, the patient rates again. The server refuses: the first rating stands.
  const { data } = await press(server.useRateConsultant, { ...rating, rate: 1, qualityContact: 1 });
  expect(data).toEqual({ rate: 5, details: 'جيدة' });
});
