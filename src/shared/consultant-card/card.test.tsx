import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { recorder } from '@/platform/sinks';
import { type ConsultantRecord, searchConsultants } from '@/server/consultants';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { type ConsultantCardItem, asCardItem } from './card-item';
import { ConsultantCard, type ConsultantCardProps } from './ConsultantCard';
import { priceOf } from './PriceLine';

const service = signedInService();
const opened: [name: string, params: object][] = [];
let currentScreen = 'list';
let record: ConsultantRecord;
let item: ConsultantCardItem;

beforeAll(() => {
  navigationRef.current = {
    isReady: () => true,
    getCurrentRoute: () => ({ key: currentScreen, name: currentScreen }),
    navigate: (name: string, params: object) => opened.push([name, params]),
  } as unknown as typeof navigationRef.current;
});
beforeEach(async () => {
  opened.length = 0;
  currentScreen = 'list';
  strings.setLanguage('en');
  record = (await searchConsultants('')).data[0]!;
  item = asCardItem({ ...record, indexForAnimation: 0 }, 'en', { amount: 0, hasFreeSession: false });
  recorder.clear();
});
afterEach(() => {
  store.dispatch(setNoLoginUser(false));
  strings.setLanguage('ar');
});

function show(props: Partial<ConsultantCardProps> = {}) {
  return render(
    <Provider store={store}>
      <ConsultantCard item={item} {...props} />
    </Provider>,
  );
}

const card = () => screen.getByRole('button', { name: new RegExp(item.displayName) });
const tap = () => fireEvent.click(card());
const profileRequests = async () => (await service.requests('api/consultants')).length;
const told = (event: string) => recorder.calls.filter(({ arguments: [name] }) => name === event);

test('a card is read aloud with the name first, and the rating in one piece', () => {
  const { displayName, totalRates } = item;
  const heard = (rating: string) =>
    screen.queryByRole('button', {
      name: new RegExp(`^${displayName}.*${rating} ?.${totalRates}.*Halvio Plus`),
    });
  const { unmount } = show({ item: { ...item, rating: 4.75 } });
  expect(heard('rated 4.8')).toBeTruthy();
  unmount();
  // Some lists know how many have rated, but not the rating.
  show();
  expect(heard('')).toBeTruthy();
  expect(heard('rated')).toBeNull();
});

test('a picture that failed to load is loaded again with the connection', () => {
  show();
  const picture = () => document.querySelector(`img[src="${item.profile_image}"]`);
  fireEvent.error(picture()!);
  expect(picture()).toBeNull();
  act(() => [false, true].forEach((isOnline) => onlineManager.setOnline(isOnline)));
  expect(picture()).toBeTruthy();
});

test('a tap fetches the profile once, and then opens it at once', async () => {
  show({ companyId: 'company', organizationId: 'office' });
  tap();
  await waitFor(() => expect(opened).toHaveLength(1));
  expect(told('viewConsultantProfile')).toHaveLength(1);
  await waitFor(() => expect(card()).toHaveProperty('disabled', false));
  tap();
  expect(opened).toHaveLength(2);
  const params = { id: item._id, companyId: 'company', organizationId: 'office' };
  expect(opened[1]).toEqual(['consultant-profile', expect.objectContaining(params)]);
  expect(told('viewConsultantProfile')).toHaveLength(1);
  expect(await profileRequests()).toBe(1);

  const [engagement, recording] = told('Consultant Clicked').map(({ arguments: [, summary] }) => summary);
  expect(engagement).toMatchObject({ 'Consultant Name': item.displayName, Cost: item.employeeCost });
  expect(recording).toMatchObject({ Consultant_Name: item.displayName, Cost: item.employeeCost });
});

test('a profile that can’t be loaded doesn’t open, and the list says so', async () => {
  await service.fail({ path: 'api/consultants', status: 500 });
  const setShowErrorModal = jest.fn();
  show({ setShowErrorModal });
  tap();
  await waitFor(() => expect(setShowErrorModal).toHaveBeenCalledWith(true));
  expect(opened).toEqual([]);
});

test('a patient who has left the list meanwhile isn’t taken to the profile', async () => {
  show();
  tap();
  currentScreen = 'home';
  await waitFor(() => expect(queryClient.getQueryData(['consultant', item._id])).toBeDefined());
  await act(() => new Promise((done) => setTimeout(done, 20)));
  expect(opened).toEqual([]);
});

test('the id of an appointment that moves to another consultant is passed on', async () => {
  const appointment = { _id: 'a/1', status: 'pending' };
  await service.fail({ path: 'api/appointments/:id', status: 200, body: appointment });
  show({ transferredAppointmentId: 'a/1' });
  tap();
  await waitFor(() => expect(opened).toHaveLength(1));
  expect(opened[0]![1]).toMatchObject({
    id: item._id,
    appointmentId: 'a/1',
    appointmentData: expect.objectContaining(appointment),
    isTransferred: true,
    isTransferredOtherConsultant: true,
  });
});

test('a reminder is set once, and the loaded lists show it', async () => {
  const list = { pages: [{ data: [{ _id: 'other' }] }, { data: [record] }], pageParams: [1, 2] };
  queryClient.setQueryData(['some list'], list);
  show({ item: { ...item, showNotify: true } });
  // Two taps before anything is drawn.
  const reminder = screen.getByRole('button', { name: 'Remind me when free' });
  act(() => [1, 2].forEach(() => reminder.click()));
  const chip = await screen.findByRole('button', { name: 'We’ll let you know' });
  fireEvent.click(chip);
  expect(await service.requests('api/consultants/subscribe')).toHaveLength(1);
  expect(queryClient.getQueryData(['some list'])).toMatchObject({
    pages: [list.pages[0], { data: [{ _id: item._id, subscribed: true }] }],
  });
  expect(opened).toEqual([]);
});

test('a guest reads why there is no time, and can’t be reminded', () => {
  store.dispatch(setNoLoginUser(true));
  show({ item: { ...item, showNotify: true, nearestIdleTime: strings.none } });
  expect(screen.getByText(strings.none)).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Remind me when free' })).toBeNull();
});

test.each<[string, Partial<ConsultantCardItem>, string | undefined, object]>([
  ['anybody', { cost: '77.50' }, undefined, { amount: '77.50' }],
  ['anybody, from a list with units', { cost: '77.5 SAR / 30 min' }, undefined, { amount: '77.5' }],
  ['a member', { cost: '100', halvioPlusCostValue: '80' }, undefined, { amount: '80', before: '100' }],
  [
    'an employee',
    { cost: '100', employeeCost: '60 SAR / 30 min', halvioPlusCostValue: '80' },
    'office',
    { amount: '60' },
  ],
])('the price for %s', (_who, fields, organizationId, price) => {
  expect(priceOf({ ...item, ...fields }, organizationId)).toEqual(price);
});
