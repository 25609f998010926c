import { idOf } from '@local-service/records';
import { act, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { openLink } from '@/platform/links';
import { myEventKey } from '@/server/appointments';
import { eventDetailsApi } from '@/server/events';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

jest.mock('@/platform/links', () => ({
  ...jest.requireActual<object>('@/platform/links'),
  openLink: jest.fn(async () => true),
}));

const service = signedInService();
beforeEach(async () => {
  store.dispatch({ type: 'auth-user', payload: await service.session('member') });
  jest.mocked(openLink).mockClear();
});

const GROUP = idOf('event', 'Mothers in the first months');
const OUTSIDE = idOf('event', 'Strain at work, on the table');
const USAGE = 'api/halvio-plus/usage';
const SUBSCRIBE = 'api/events/subscribe';

const open = async (eventId: string) => {
  await openScreen('mettingdetails', { eventId });
  await screen.findByRole('heading', { name: 'About' });
};
const usage = (groupsCount: number | undefined, expired = false) =>
  service.fail({ path: USAGE, status: 200, body: { expired, groupsCount, subscriptionId: { plan: {} } } });
const front = async (name: string) => {
  await waitFor(() => expect(inFront()?.name).toBe(name));
  return inFront()?.params as Record<string, unknown>;
};

test.each<[string, groupsCount: number | undefined, expired: boolean, isFree: boolean]>([
  ['with one group left', 1, false, true],
  ['after the end of the membership', 0, true, true],
  ['once another device has taken the last one', 2, false, false],
  ['without a count', undefined, false, false],
])('a member joins a group %s', async (_when, groupsCount, expired, isFree) => {
  await open(GROUP);
  await screen.findByText('Free with Halvio Plus');
  await usage(groupsCount, expired);
  await press('Join now', 2);
  if (isFree) {
    expect(await front('booking-success-screen')).toMatchObject({ price: 0, isHalvioPlusSubscribrd: true });
  } else {
    expect(await front('payment-screen')).toMatchObject({ price: 50, event: { id: GROUP } });
  }
  const sent = await service.requests(SUBSCRIBE);
  expect(sent.map(({ body }) => body)).toEqual(
    isFree ? [{ eventId: GROUP, paymentMethod: 'halvioWallet' }] : [],
  );
});

test.each<[string, changes: object, said: string]>([
  ['has joined on another device', { isSubscribed: true }, 'Group chat'],
  ['comes too late', { eventDate: { startDate: '2020-01-05' }, eventTime: { startTime: '20:00' } }, 'begun'],
  [
    'finds the last seat taken',
    { GroupSessionDetails: { numberOfSeats: 8, currentSeatsCount: 9 } },
    'No seats',
  ],
])('nothing is sold to a patient who %s', async (_what, changes, said) => {
  await open(GROUP);
  const { event } = await eventDetailsApi(GROUP, false);
  const body = { event: { ...event, ...changes } };
  await service.fail({ path: 'api/events/:id', status: 200, body });
  await press('Join now');
  await screen.findAllByText(new RegExp(said));
  expect(inFront()?.name).toBe('mettingdetails');
  expect(await service.requests(SUBSCRIBE)).toEqual([]);
});

test.each([
  ['a refusal', { status: 200, body: { message: 'Joined already' } }],
  ['an empty wallet', { status: 200, body: 'Insufficient funds' }],
  ['a page to pay on', { status: 200, body: { link: 'https://bank.example.com', paymentId: 'p' } }],
  ['a lost reply', { status: 0 }],
])('%s gives no place', async (_what, failure) => {
  await open(GROUP);
  await service.fail({ path: SUBSCRIBE, ...failure });
  await press('Join now');
  await screen.findByText('Something went wrong. Please try again.');
  expect(inFront()?.name).toBe('mettingdetails');
});

test('a lost reply to a join that has worked leads on', async () => {
  await open(GROUP);
  await service.fail({ path: SUBSCRIBE, status: 0 });
  const own = { path: 'api/events/my-event', status: 200 };
  await service.fail({ ...own, body: { eventSubscription: null }, times: 1 });
  await service.fail({ ...own, body: { eventSubscription: { _id: 's', event: GROUP } } });
  await press('Join now');
  await front('booking-success-screen');
});

test('a patient who leaves while joining has joined all the same, and stays where they are', async () => {
  await open(GROUP);
  await screen.findByText('Free with Halvio Plus');
  await service.fail({ path: SUBSCRIBE, delayMs: 500, times: 1 });
  await press('Join now');
  await waitFor(async () => expect(await service.requests(SUBSCRIBE)).toHaveLength(1));
  await press('Back');
  // Lists say how many free groups are left.
  const usageOf = () => queryClient.getQueryState(halvioPlusSubscriptionKey());
  await waitFor(() => expect(usageOf()?.isInvalidated).toBe(true));
  expect(inFront()?.name).toBe('home-bottom-tabs');
});

test('a group outside the app begins with its link, and can’t be joined again', async () => {
  await open(OUTSIDE);
  jest.mocked(openLink).mockResolvedValueOnce(false);
  await press('Join now');
  await waitFor(() => expect(openLink).toHaveBeenCalledTimes(1));
  await press('Open the meeting');
  await waitFor(() => expect(openLink).toHaveBeenCalledTimes(2));
  expect(screen.queryByText('Join now')).toBeNull();
  expect(inFront()?.name).toBe('mettingdetails');
});

test('a press asks for the link of a meeting that had none', async () => {
  const joined = idOf('event', 'Five habits for quieter sleep');
  store.dispatch({ type: 'auth-user', payload: await service.session() });
  await service.fail({ path: 'api/events/:id/link', status: 200, body: { link: null }, times: 2 });
  await open(joined);
  await press('Open the meeting');
  await screen.findByText('Something went wrong. Please try again.');
  expect(openLink).not.toHaveBeenCalled();
  await press('Close');
  await press('Open the meeting');
  await waitFor(() => expect(openLink).toHaveBeenCalledTimes(1));
});

test('a patient who comes back from the meeting is asked how it was, once', async () => {
  const joined = idOf('event', 'Five habits for quieter sleep');
  store.dispatch({ type: 'auth-user', payload: await service.session() });
  await open(joined);
  const { event } = await eventDetailsApi(joined, false);
  const body = { event: { ...event, status: 'ENDED' } };
  await service.fail({ path: 'api/events/:id', status: 200, body });
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  await screen.findAllByText('How was the event?');
  // Another page of the event has asked as well.
  const rated = { eventSubscription: { _id: 's', rate: 5, survey: 'answered' } };
  act(() => void queryClient.setQueryData(myEventKey(joined), rated));
  await waitFor(() => expect(screen.queryAllByText('How was the event?')).toEqual([]));
});
