import { idOf } from '@local-service/records';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useEffect } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { type ConsultantRecord, getConsultant } from '@/server/consultants';
import { AWAITED_SESSIONS } from '@/server/payments/kept-under';
import { getProgramConsultants } from '@/server/programs';
import { signedInService } from '@/server/testing';
import { awaitSpecialist, noteSeen } from '@/shared/sessions/awaited';
import { inFront, openScreens } from '@/shell/testing';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { FreeConsultModal } from './FreeConsultModal';
import { type ProgramConsultantsState, useProgramConsultantsContext } from './program-consultants-context';
import { ProgramConsultantsHOC } from './ProgramConsultantsHOC';

strings.setLanguage('en');
const service = signedInService();
const programId = idOf('program', 'Quiet sleep');
const duration = { _id: idOf('duration', 45), id: idOf('duration', 45), duration: 45 };
const PROGRAM = 'v2.0/api/programs/:id';
const BOOKING = 'api/appointments-v3';

let booking: ProgramConsultantsState;
function Sheet() {
  const state = useProgramConsultantsContext();
  useEffect(() => {
    booking = state;
  });
  return <ErrorWindow state={state.problem} />;
}
const Profile = () => (
  <ProgramConsultantsHOC>
    <Sheet />
  </ProgramConsultantsHOC>
);

/** The patient has opened the sheet on a profile, and chosen a time. */
async function choose(consultant: ConsultantRecord, route: ConsultantProfileParams, Screen = Profile) {
  const params = { id: consultant._id, fromProgram: consultant, ...route };
  openScreens({ 'consultant-profile': Screen }, params);
  act(() => {
    booking.setShowBookingModal(true);
    if (!route.program) booking.setDuration(duration);
  });
  await waitFor(() => expect(booking.schedule.data).toBeDefined());
  const [day] = Object.values(booking.schedule.data!);
  act(() => booking.setSlot(day!.slots[0]));
}

const leader = async () => (await getProgramConsultants(programId)).data[0]!.consultant;
const ofProgram = { program: { _id: programId }, programDuration: 45 };
const goOn = () => act(async () => booking.goToPaymentScreen('Psychological'));

test('checkout gets the program as it is now, also when the patient buys it a second time', async () => {
  await choose(await leader(), { ...ofProgram, programTreatmentPlanId: 'plan' });
  const body = { _id: programId, name: 'Sleep', price: 99, duration: 45, mileStone: [{}, {}] };
  await service.fail({ path: PROGRAM, status: 200, body });
  await goOn();
  await waitFor(() => expect(booking.already.show).toBe(true));
  expect(inFront()?.name).toBe('consultant-profile');
  act(() => booking.already.value.onBuyAgain());
  await waitFor(() => expect(inFront()?.name).toBe('payment-screen'));
  expect(inFront()?.params).toMatchObject({
    consultant: { speciality: 'Psychological' },
    program: {
      id: programId,
      durationId: duration._id,
      duration: 45,
      price: 99,
      mileStonesLabel: '2 stages',
    },
    programTreatmentPlanId: 'plan',
  });
  expect(booking.showBookingModal).toBe(false);
});

test('a program whose sessions have a new length first shows the times of that length', async () => {
  await choose(await leader(), ofProgram);
  await service.fail({ path: PROGRAM, status: 200, body: { _id: programId, price: 99, duration: 30 } });
  await goOn();
  await waitFor(() => expect(booking.duration?.duration).toBe(30));
  expect(inFront()?.name).toBe('consultant-profile');
  expect(booking.showBookingModal).toBe(true);
});

test.each([
  ['gone on to something else', () => navigationRef.navigate('programs'), 'programs'],
  ['closed the sheet', () => booking.setShowBookingModal(false), 'consultant-profile'],
])('a patient who has %s isn’t led to checkout', async (_what, leave, place) => {
  await choose(await leader(), ofProgram);
  await service.fail({ path: PROGRAM, delayMs: 300 });
  await goOn();
  act(leave);
  await waitFor(() => expect(booking.isHandingOver).toBe(false));
  expect(inFront()?.name).toBe(place);
});

test('a length that couldn’t be looked up is asked for again when the sheet opens', async () => {
  await service.fail({ path: 'v2.0/api/duration', status: 400, times: 1 });
  openScreens({ 'consultant-profile': Profile }, { id: 'c', ...ofProgram });
  await waitFor(() => expect(booking.schedule.isError).toBe(true));
  act(() => booking.setShowBookingModal(true));
  await waitFor(() => expect(booking.duration?.duration).toBe(45));
});

test('checkout leads back to the times when the chosen one is taken', async () => {
  const params = { id: 'c', fromProgram: await leader(), ...ofProgram };
  openScreens({ 'consultant-profile': Profile }, params);
  expect(booking.showBookingModal).toBe(false);
  act(() => navigationRef.setParams({ ...params, goToSchedulePageAndRefetch: true } as never));
  expect(booking.showBookingModal).toBe(true);
});

describe('a session that costs nothing', () => {
  const free = idOf('consultant', 2);
  const book = () => act(async () => void (await Promise.all([1, 2].map(booking.bookFreeAppointment))));

  test.each([
    ['free', {}, { isFreeScheduled: true }, 'companyId'],
    ['paid by a company', { companyId: idOf('company', 'Sahab Air') }, {}, 'isFreeScheduled'],
  ])('%s, is booked once and at once', async (_who, route, sent, missing) => {
    await service.fail({ path: BOOKING, status: 200, body: { appointment: 'new' } });
    awaitSpecialist('in vain');
    noteSeen('in vain');
    await choose(await getConsultant(free), route);
    await book();
    await waitFor(() => expect(inFront()?.name).toBe('booking-success-screen'));
    expect(inFront()?.params).toMatchObject({ appointmentId: 'new', isFreeScheduled: true });
    // It would be taken for news of this session.
    expect(storage.getString(AWAITED_SESSIONS)).toBeUndefined();
    const requests = await service.requests(BOOKING);
    expect(requests).toHaveLength(1);
    const body = {
      consultantId: free,
      durationId: duration._id,
      paymentMethod: 'halvioWallet',
      ...route,
      ...sent,
    };
    expect(requests[0]!.body).toMatchObject(body);
    expect(requests[0]!.body).not.toHaveProperty(missing);
  });

  test('waits for the guardian of a patient under 18', async () => {
    store.dispatch({ type: 'auth-user', payload: await service.session('minor') });
    const WithSheet = () => (
      <ProgramConsultantsHOC>
        <Sheet />
        <FreeConsultModal companyId={undefined} translateY={{}} />
      </ProgramConsultantsHOC>
    );
    await choose(await getConsultant(free), {}, WithSheet);
    await waitFor(() => {
      fireEvent.click(screen.getByText(strings.next));
      screen.getByText(strings.guardianNeeded);
    });
    expect(screen.queryByText(strings.sureToCompleteBooking)).toBeNull();
  });

  test.each([
    ['no session', { status: 200, body: {} }, strings.notConfirmed, false],
    ['nothing but that something broke', { status: 502, body: {} }, strings.notConfirmed, false],
    [
      'a reason',
      { status: 400, body: { err: { errors: 'Only for new patients' } } },
      'Only for new patients',
      true,
    ],
    ['a refusal without a reason', { status: 400, body: {} }, strings.someThingWentWrong, true],
  ])('the patient hears of %s, and can go on after a refusal', async (_what, reply, text, isShown) => {
    await service.fail({ path: BOOKING, ...reply });
    await choose(await getConsultant(free), {});
    await book();
    await screen.findByText(text);
    expect(inFront()?.name).toBe('consultant-profile');
    expect(booking.showBookingModal).toBe(isShown);
    expect(await service.requests(BOOKING)).toHaveLength(1);
  });
});
