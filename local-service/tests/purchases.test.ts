import { priceOf } from '../data/prices';
import { localService } from '../testing';
import { visitor } from './visitor';

const service = localService();
beforeEach(() => service.reset());

type Visitor = Awaited<ReturnType<typeof visitor>>;
type Consultant = { _id: string; cost: number; isHalvioPlus: boolean; acceptedDuration: Duration[] };
type Duration = { _id: string; duration: number };
type Days = { date: string; ranges: { range: [number, number] }[] }[];

/** A consultant who can be booked for 45 minutes, with the free times of the next weeks. */
async function offer(client: Visitor, fits: (consultant: Consultant) => boolean = () => true) {
  const { data } = await client.get<{ data: Consultant[] }>('v2.0/api/consultants/search', {
    params: { limit: 100 },
    ...client.version('v3'),
  });
  const lengthOf = ({ acceptedDuration }: Consultant) =>
    acceptedDuration.find(({ duration }) => duration === 45);
  for (const consultant of data.data.filter((one) => lengthOf(one) && fits(one))) {
    const duration = lengthOf(consultant)!;
    const times = async () => {
      const params = { consultant: consultant._id, duration: duration._id };
      const path = 'v2.0/api/consultant-busy-schedules/available-dates';
      const { availableDates } = (await client.get<{ availableDates: Days }>(path, { params })).data;
      return availableDates.flatMap(({ date, ranges }) =>
        ranges.map(({ range }) => ({ date, slot: range[0] })),
      );
    };
    const free = await times();
    if (free.length > 2) return { consultant, duration, free, times };
  }
  throw new Error('Nobody can be booked');
}

const booking = ({ consultant, duration, free }: Awaited<ReturnType<typeof offer>>, more: object = {}) => ({
  type: 'scheduled',
  consultantId: consultant._id,
  duration: duration.duration,
  durationId: duration._id,
  category: 'Psychological',
  paymentMethod: 'halvioWallet',
  ...free[0],
  ...more,
});

test('a session from the wallet is paid and listed, and its time is taken; cancelled, it is refunded and the time is free', async () => {
  const client = await visitor(service, 'later');
  const found = await offer(client, ({ cost }) => cost < 380);
  const price = priceOf({ hourly: found.consultant.cost, minutes: 45 }).total;
  const before = await client.balance();

  const { data: reply } = await client.post('api/appointments-v3', booking(found));
  expect(reply).toMatchObject({ link: 'halvio Wallet', appointment: { appointment_status: 'is-paid' } });
  const id = reply.appointment.id as string;
  expect(await client.balance()).toBeCloseTo(before - price, 2);
  expect((await client.sessions('open')).map(({ _id }) => _id)).toContain(id);
  expect(await found.times()).not.toContainEqual(found.free[0]);
  expect((await client.post('api/appointments-v3', booking(found))).status).toBe(409);

  const move = (to: object) => client.put('api/appointments/reschedule', { appointmentId: id, ...to });
  expect((await move({ date: found.free[0]!.date, slot: 1 })).status).toBe(409);
  expect((await move(found.free[1]!)).status).toBe(200);
  expect(await found.times()).toContainEqual(found.free[0]);

  const reasons = (await client.get<{ _id: string; refundPercent: number }[]>('v2.0/api/cancel-reason')).data;
  const { _id: cancelReason } = reasons.find(({ refundPercent }) => refundPercent === 80)!;
  const cancelled = await client.put(`api/appointments/${id}/cancel`, { cancelReason });
  expect(cancelled.data).toMatchObject({ updatedAppointment: { status: 'cancelled' } });
  expect(await client.balance()).toBeCloseTo(before - price * 0.2, 1);
  expect(await found.times()).toContainEqual(found.free[1]);
  expect(await service.realtime.get(`appointment-status/${id}`)).toMatchObject({ status: 'cancelled' });
});

test.each([
  ['paid', 'SUCCESS', true],
  ['failed', 'FAIL', false],
  // The patient may return to the page and pay.
  ['canceled', 'PENDING', false],
])('a session by card whose page is %s', async (outcome, status, isBooked) => {
  const client = await visitor(service, 'fresh');
  const found = await offer(client);
  const { data } = await client.post('api/appointments-v3', booking(found, { paymentMethod: 'card' }));
  const node = `wallet-transactions/${data.paymentId}`;
  expect(await service.realtime.get(node)).toEqual({ status: 'PENDING' });
  expect(await found.times()).not.toContainEqual(found.free[0]);
  expect(await client.sessions('open')).toEqual([]);

  await client.postForm(data.link, { outcome });
  expect(await service.realtime.get(node)).toEqual({ status });
  expect((await client.sessions('open')).map(({ _id }) => _id)).toEqual(
    isBooked ? [data.appointment.id] : [],
  );
  expect((await found.times()).some(({ slot }) => slot === found.free[0]!.slot)).toBe(true);
  const { firstPaidAppointment } = (await client.get('api/first-paid-appointment')).data;
  expect(firstPaidAppointment).toBe(isBooked ? data.appointment.id : null);
});

test('a time is reserved for a patient who is paying, and offered to them again', async () => {
  const client = await visitor(service, 'fresh');
  const other = await visitor(service, 'friend');
  const byCard = booking(await offer(client), { paymentMethod: 'card' });
  const first = await client.post('api/appointments-v3', byCard);
  expect((await other.post('api/appointments-v3', byCard)).status).toBe(409);
  const { data: second } = await client.post('api/appointments-v3', byCard);
  const stateOf = (id: string) => service.realtime.get(`wallet-transactions/${id}`);
  expect(await stateOf(first.data.paymentId)).toEqual({ status: 'FAIL' });
  expect(await stateOf(second.paymentId)).toEqual({ status: 'PENDING' });
});

test('an empty wallet pays nothing, and an invalid code is refused', async () => {
  const client = await visitor(service, 'fresh');
  const found = await offer(client);
  const buy = async (more: object) => client.post('api/appointments-v3', booking(found, more));
  expect((await buy({})).data).toBe('Insufficient funds');
  expect((await buy({ paymentMethod: 'card', promocode: 'NONE' })).status).toBe(400);
  expect((await buy({ durationId: undefined })).status).toBe(400);

  const quote = async (promocode: string) => {
    const params = { promocode, duration: 45, consultantId: found.consultant._id };
    return (await client.get('api/appointments/cost', { params, ...client.version('v3') })).data;
  };
  const { cost } = await quote('welcome20');
  expect(cost).toMatchObject({
    type: 'percentage',
    original: priceOf({ hourly: found.consultant.cost, minutes: 45 }).cost,
  });
  expect(cost.total).toBeCloseTo(cost.original * 0.8, 1);
  expect(await quote('NONE')).toHaveProperty('err');
});

test('a member’s free session, group and course cost nothing until they are used up', async () => {
  const client = await visitor(service, 'member');
  const usage = async () => (await client.get('api/halvio-plus/usage', client.version('v3'))).data;
  expect(await usage()).toMatchObject({ expired: false, freeAppointmentsCount: 1, groupsCount: 1 });
  const found = await offer(client, ({ isHalvioPlus }) => isHalvioPlus);
  const before = await client.balance();
  expect((await client.post('api/appointments-v3', booking(found))).data.link).toBe('free_promocode');

  type Event = { _id: string; cost: number; isSubscribed: boolean };
  const params = { eventType: 'groupMonitoring', limit: 50 };
  const events = async () =>
    (await client.get<{ data: Event[] }>('api/events', { params, ...client.version('v4') })).data.data;
  const [first, second] = (await events()).filter(({ cost }) => cost);
  const join = (eventId: string) =>
    client.post('api/events/subscribe', { eventId, paymentMethod: 'halvioWallet' }, client.version('v5'));
  await join(first!._id);
  expect(await client.balance()).toBe(before);
  await join(second!._id);
  expect(await client.balance()).toBeLessThan(before);
  expect((await join(second!._id)).data).toEqual({ message: 'You have joined already' });
  expect((await events()).filter(({ isSubscribed }) => isSubscribed)).toHaveLength(2);
  expect(await usage()).toMatchObject({ freeAppointmentsCount: 2, groupsCount: 2 });

  const former = await visitor(service, 'formerMember');
  const ended = await former.get('api/halvio-plus/usage', former.version('v3'));
  expect(ended.data).toMatchObject({ expired: true });
});

test('a top-up gives its cashback once, as a transaction of its own', async () => {
  const client = await visitor(service, 'friend');
  const body = { amount: 200, paymentMethod: 'card' };
  const { link, paymentId } = (await client.post('api/patient/wallet/top-up', body)).data;
  expect(await client.balance()).toBe(0);
  await client.postForm(link, { outcome: 'paid' });
  expect(await client.balance()).toBe(220);
  expect(await service.realtime.get(`wallet-transactions/${paymentId}`)).toMatchObject({
    status: 'SUCCESS',
    amount: 200,
    cashback: { amount: 20 },
  });
});

test.each([
  [
    { hourly: 350, minutes: 45, count: 3, percent: 15 },
    { cost: 787.5, discount: 118.13, vat: 100.41 },
  ],
  [
    { hourly: 200, minutes: 45, count: 4, percent: 10 },
    { cost: 600, discount: 60, total: 621 },
  ],
  [
    { hourly: 200, minutes: 45, less: 500 },
    { discount: 150, total: 0 },
  ],
  [
    { hourly: 200, minutes: 60, untaxed: 50, vat: 15 },
    { vat: 22.5, total: 222.5 },
  ],
])('the price of %j', (sessions, price) => expect(priceOf(sessions)).toMatchObject(price));
