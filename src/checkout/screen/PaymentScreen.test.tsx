import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { storage } from '@/foundation/storage';
import { http } from '@/server/client';
import { getFamilyMembers } from '@/server/family';
import { signedInService } from '@/server/testing';
import { type PaymentScreenParams } from '@/shared/purchase';
import { inFront, openScreen } from '@/shell/testing';
import { aSession } from '../state/testing';

const service = signedInService();
afterEach(async () => {
  cleanup();
  storage.clearAll();
});

const pay = async () => fireEvent.click(await screen.findByRole('button', { name: /^Pay/ }));
const close = () => fireEvent.click(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
const bankPage = () => screen.findByTitle<HTMLIFrameElement>('Complete your payment');
const atBank = async (outcome: string) => http.postForm((await bankPage()).src, { outcome });
const open = async (more: object = {}) =>
  openScreen('payment-screen', { ...(await aSession()), ...more } as unknown as PaymentScreenParams);

test('after a refusal another way can be chosen; a page that is closed unpaid leads back to the times', async () => {
  await open();
  await pay();
  await atBank('failed');
  await screen.findByText(/The payment didn’t go through/);
  close();
  await waitFor(() => expect(screen.queryByText(/The payment didn’t go through/)).toBeNull());
  expect(inFront()?.name).toBe('payment-screen');

  await pay();
  await bankPage();
  close();
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
});

test('a page that is closed before the bank’s word comes leads on, not back', async () => {
  await open();
  await pay();
  const { src } = await bankPage();
  close();
  await http.postForm(src, { outcome: 'paid' });
  await waitFor(() => expect(inFront()?.name).toBe('booking-success-screen'));
  // The step back that follows a page closed unpaid would remove it.
  await new Promise((passed) => setTimeout(passed, 1000));
  expect(inFront()?.name).toBe('booking-success-screen');
});

test.each([
  ['leads to the other times', {}, { goToSchedulePageAndRefetch: true }],
  [
    'of an insured follow-up leads back to the sessions as they are',
    { isInsuranceAppointment: true, appointmentId: 'a', price: 40 },
    undefined,
  ],
])('a time that is taken %s', async (_where, more, params) => {
  await open(more);
  const body = { message: 'Taken' };
  await service.fail({ path: 'api/appointments-v3', status: 409, body });
  await service.fail({ path: 'api/appointments-v3/insurance/follow-up/pay', status: 409, body });
  await pay();
  await screen.findByText('Taken');
  fireEvent.click(screen.getByRole('button', { name: 'Choose another time' }));
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'home-bottom-tabs' }));
  expect(inFront()?.params).toEqual(params);
});

const FAMILY = 'v2.0/api/family-members';

test('as soon as a session for a son can be paid, the page says so, and the next one too', async () => {
  const [son] = await getFamilyMembers();
  await service.fail({ path: FAMILY, method: 'GET', delayMs: 15_000 });
  await open({ familyMember: son!._id });
  await pay();
  const forWhom = screen.getByText(new RegExp(`^For ${son!.name}`)).textContent!.slice('For '.length);
  await atBank('paid');
  await waitFor(() =>
    expect(inFront()).toMatchObject({ name: 'booking-success-screen', params: { forWhom } }),
  );
});

test('nobody pays for somebody whose name can’t be read', async () => {
  const [son] = await getFamilyMembers();
  for (const path of [FAMILY, `${FAMILY}/:id`]) await service.fail({ path, method: 'GET', status: 403 });
  await open({ familyMember: son!._id });
  await pay();
  await screen.findByText(/^Planned failure/);
  expect(await service.requests('api/appointments-v3')).toEqual([]);
});
