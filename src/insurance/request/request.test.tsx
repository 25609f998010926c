import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { pause } from '@/foundation/here';
import { navigate, navigationRef } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { awaitSpecialist } from '@/shared/sessions/awaited';
import { inFront, openScreens, press } from '@/shell/testing';
import { idOf } from '@local-service/records';
import ChiefComplainScreen from './ChiefComplainScreen';
import InsuranceRequestStatusPage from './InsuranceRequestStatusPage';
import { lookForAnswer } from './insurer-answers';
import { InsuranceRequestStatus, statusOf } from './request-status';

const service = signedInService();
const path = 'api/appointments-v3/instant/insurance/preauth/trigger';
const appointmentId = idOf('appointment', 'to ask the insurer for');
const sent = () => service.requests(path);
const sentTitle = 'Your insurer has your request';

beforeEach(async () => {
  store.dispatch({ type: 'auth-user', payload: await service.session('insured') });
});

const open = (params: object = {}) =>
  openScreens(
    { insuranceRequestStatus: InsuranceRequestStatusPage, ChiefComplain: ChiefComplainScreen },
    { appointmentId, duration: 90, date: '05/01/2027', ...params },
  );

const write = (name: string, text: string) =>
  fireEvent.change(screen.getByLabelText(name, { selector: 'input, textarea' }), { target: { value: text } });

async function fillIn(duration = '٣') {
  write('What do you need help with?', 'I sleep badly');
  write('How long has it lasted?', duration);
  await press('Choose from the list, What fits best?');
  fireEvent.click(await screen.findByText('Trouble sleeping'));
  await screen.findByLabelText('Trouble sleeping, What fits best?');
}

test('what is missing is said, and a request goes out once with everything that the insurer asks', async () => {
  open();
  expect(screen.getByText('90 minutes')).toBeTruthy();
  await press('Send your request');
  await press('Send');
  expect(screen.getAllByText('Required')).toHaveLength(3);
  await fillIn('3 a');
  await press('Send');
  expect(screen.getByText('Numbers only, please')).toBeTruthy();
  write('How long has it lasted?', '٣');
  await press('Send', 2);
  await screen.findByText(sentTitle);
  expect(await sent()).toMatchObject([
    {
      body: {
        appointmentId,
        insuranceData: {
          chiefComplain: 'I sleep badly',
          insuranceSymptom: { code: 'G47.0', name: { ar: 'صعوبة في النوم', en: 'Trouble sleeping' } },
          durationOfIllness: '3',
          durationOfIllnessUnit: 'days',
          dob: '1990-07-17',
        },
      },
    },
  ]);
  expect(inFront()?.name).toBe('insuranceRequestStatus');
});

test.each([
  ['the card knew of no earlier request', {}, 'queued', 0, sentTitle],
  ['the insurer has refused since', {}, 'rejected', 0, 'Your insurer has not approved this session'],
  ['the reply got lost', { cost: 22.5, appointmentId: 'b' }, 'pending', 1, sentTitle],
])('the insurer isn’t asked again: %s', async (_name, params, status, requests, title) => {
  await service.fail({ path, status: 0 });
  open(params);
  await press('Send your request');
  await fillIn();
  await service.fail({
    path: 'api/appointments/:id',
    status: 200,
    body: { _id: 'x', insurancePreAuthRequestStatus: status },
  });
  await press('Send');
  await screen.findByText(title);
  expect(await sent()).toHaveLength(requests);
});

test('nothing is sent while the session can’t be read, and what was written stays', async () => {
  open();
  await press('Send your request');
  await fillIn();
  await service.fail({ path: `api/appointments/${appointmentId}`, status: 0, times: 1 });
  await press('Send');
  await screen.findByText(/so nothing was sent/);
  expect(await sent()).toEqual([]);
  act(() => navigationRef.goBack());
  await press('Send your request');
  expect(screen.getByDisplayValue('I sleep badly')).toBeTruthy();
});

test('a patient who has left while it was being sent learns it from whatever is open by then', async () => {
  const another = { appointmentId: 'c' };
  open({ ...another, cost: 22.5 });
  await press('Send your request');
  await fillIn();
  await service.fail({ path, status: 200, delayMs: 1500 });
  await press('Send');
  act(() => navigationRef.goBack());
  act(() => navigationRef.goBack());
  act(() => navigate('insuranceRequestStatus', another));
  await press('Send your request');
  screen.getByDisplayValue('I sleep badly');
  await screen.findByText(sentTitle);
  expect(inFront()?.name).toBe('insuranceRequestStatus');
});

test('a push about another session leaves nothing of the first one', async () => {
  open({ insurancePreAuthRequestStatus: 'pending' });
  screen.getByText(sentTitle);
  act(() => navigate('insuranceRequestStatus', { appointmentId: 'b' }));
  await press('Send your request');
  expect(inFront()).toMatchObject({ name: 'ChiefComplain', params: { appointmentId: 'b' } });
});

const approved = 'Your insurer has approved your session';
const refused = 'Your insurer has not approved this session';

test.each([
  ['rejected', refused, 'approved', approved],
  ['approved', approved, 'rejected', refused],
])(
  'an insurer who has %s it changes its mind while the page is open',
  async (first, title, next, nextTitle) => {
    const answer = (insurancePreAuthRequestStatus: string) => ({ insurancePreAuthRequestStatus });
    open(answer(first));
    screen.getByText(title);
    await service.fail({ path: 'api/appointments/:id', status: 200, body: { _id: 'x', ...answer(next) } });
    await act(() => lookForAnswer(appointmentId));
    expect(screen.queryByText(title)).toBeNull();
    screen.getByText(nextTitle);
    // Once more, and this time the patient taps the push.
    act(() => navigate('insuranceRequestStatus', { appointmentId, ...answer(first) }));
    screen.getByText(title);
  },
);

test('the reason for a refusal waits for a patient who has gone on to another screen', async () => {
  const reason = 'Not in your policy';
  open({ insurancePreAuthRequestStatus: 'rejected', insurancePreAuthRequestRejectionReason: reason });
  await press('Talk to customer service');
  expect(inFront()?.name).toBe('HelpCenter');
  await act(() => pause(2500));
  expect(screen.queryByText(reason)).toBeNull();
  act(() => navigationRef.goBack());
  await screen.findByText(reason);
});

test('a refused patient isn’t told again elsewhere, and looks for another specialist with the same policy', async () => {
  awaitSpecialist(appointmentId);
  open({ insurancePreAuthRequestStatus: 'rejected' });
  expect(storage.getString('@awaitedSession')).toBeUndefined();
  await press('Book another');
  await waitFor(() =>
    expect(inFront()).toMatchObject({
      name: 'new-consultants-screen',
      params: {
        insuranceData: { coversInsurance: 'true', cchi: idOf('policy', 'of the insured'), adult: true },
      },
    }),
  );
  act(() => navigationRef.goBack());
  expect(inFront()?.name).toBe('home-bottom-tabs');
});

test('a new session takes the answers to checkout, and says why it can’t', async () => {
  const goToPaymentScreen = jest
    .fn<Promise<string | undefined>, []>(async () => void navigate('payment-screen', {} as never))
    .mockResolvedValueOnce('Not now');
  const medicalService = { _id: 's', code: 'c', price: 150, text: { ar: 'جلسة', en: 'Session' } };
  openScreens({ ChiefComplain: ChiefComplainScreen }, { medicalService, goToPaymentScreen });
  await fillIn();
  await press('Send', 2);
  await screen.findByText('Not now');
  expect(goToPaymentScreen.mock.calls).toEqual([
    [medicalService, expect.objectContaining({ durationOfIllness: '3', dob: '1990-07-17' })],
  ]);
  await press('Close');
  await press('Send');
  await waitFor(() => expect(inFront()?.name).toBe('payment-screen'));

  // A patient who turns back hasn't paid, and may come again.
  act(() => navigationRef.goBack());
  act(() => navigationRef.goBack());
  act(() => navigate('ChiefComplain', { medicalService, goToPaymentScreen }));
  await screen.findByDisplayValue('I sleep badly');
});

test.each([
  ['pending', 'INSURANCE_REQUEST'],
  ['queued', 'INSURANCE_REQUEST'],
  ['approved', 'INSURANCE_ACCEPTED'],
  ['accepted', 'INSURANCE_ACCEPTED'],
  ['rejected', 'INSURANCE_REJECTED'],
  ['something new', 'INSURANCE_PENDING'],
  [null, 'INSURANCE_PENDING'],
] as const)('%s is %s', (insurancePreAuthRequestStatus, status) => {
  expect(statusOf({ insurancePreAuthRequestStatus })).toBe(InsuranceRequestStatus[status]);
});
