import { fireEvent, screen, waitFor } from '@testing-library/react';
import { type InsuranceRequestItem } from '@/foundation/store/appointment-types';
import {
  appointmentsApi,
  getAppointmentById,
  getAppoointmentsApi,
  sessionStart,
} from '@/server/appointments';
import { signedInService } from '@/server/testing';
import { inFront, openSheet, press } from '@/shell/testing';
import { ConsultantCalendarModal } from './ConsultantCalendarModal';
import { SelectSlotModal } from './SelectSlotModal';

const service = signedInService();

const times = () => screen.findAllByLabelText(/^\d\d:\d\d [ap]m$/);
const chosen = async () =>
  (await times())
    .filter((time) => time.getAttribute('aria-checked') === 'true')
    .map((time) => time.textContent);

test('a session moves to the time that the patient chose, also after a failure', async () => {
  const { data } = await appointmentsApi('pending');
  const session = data[0]!;
  openSheet((state) => <ConsultantCalendarModal state={state} />, session);
  const time = (await times())[2]!.textContent;
  fireEvent.click((await times())[2]!);

  const path = 'api/appointments/reschedule';
  await service.fail({ path, status: 409, times: 1 });
  await press('Continue', 2);
  await screen.findByText(/^Somebody has just booked this time/);
  fireEvent.click(screen.getByText('Close'));
  await waitFor(async () => expect(await chosen()).toEqual([time]));

  await press('Continue');
  await waitFor(() => expect(inFront()?.name).toBe('booking-success-screen'));
  expect(inFront()?.params).toMatchObject({
    appointmentId: session._id,
    appointmentTime: expect.stringContaining(time),
  });
  expect(await service.requests(path)).toHaveLength(2);
  expect(sessionStart(await getAppointmentById(session._id))).not.toBe(sessionStart(session));
});

test.each<[where: string, InsuranceRequestItem | undefined, price: number]>([
  ['with its service', undefined, 50],
  ['in the request', { patientShare: 115, taxPercent: 15 }, 100],
])('an insured follow-up goes to checkout with the share before tax: %s', async (_where, given, price) => {
  const { data } = await getAppoointmentsApi(1, true);
  const session = data.find(({ insuranceRequestItem }) => insuranceRequestItem)!;
  const insuranceRequestItem = given ?? session.insuranceRequestItem;
  openSheet((state) => <SelectSlotModal state={state} />, { ...session, insuranceRequestItem });
  fireEvent.click((await times())[1]!);
  await press('Continue', 2);
  expect(inFront()).toMatchObject({
    name: 'payment-screen',
    params: {
      appointmentId: session._id,
      price,
      duration: 30,
      slot: { dateLabel: expect.any(String) },
      consultant: { name: session.consultant!.nameV2.en },
    },
  });
});

test('where no session is as long as this one, the patient isn’t kept waiting', async () => {
  openSheet((state) => <SelectSlotModal state={state} />, {
    _id: 'a',
    duration: 7,
    consultant: { _id: 'c' },
  });
  await screen.findByText('Try again');
});
