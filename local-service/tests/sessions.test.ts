import { localService } from '../testing';
import { visitor } from './visitor';

const service = localService();
beforeEach(() => service.reset());

test('an instant session waits until a consultant takes it, and ends when they end it', async () => {
  const client = await visitor(service, 'member');
  const [length] = (await client.get<{ _id: string; duration: number }[]>('v2.0/api/duration')).data;
  const { data } = await client.post('api/appointments-v3', {
    type: 'instant',
    duration: length!.duration,
    durationId: length!._id,
    acceptedMethods: ['VIDEO'],
    instantType: 'DOCTOR',
    paymentMethod: 'halvioWallet',
  });
  const appointmentId = data.appointment.id as string;
  const node = () => service.realtime.get(`appointment-status/${appointmentId}`);
  expect(await node()).toMatchObject({ status: 'pending' });
  expect(await service.realtime.get(`patient/${client.id}`)).toBeNull();

  const { consultantId } = await service.consultant('take', { who: 'member' });
  expect(await service.realtime.get(`patient/${client.id}/lastInstant`)).toEqual({ id: appointmentId });
  expect(await node()).toMatchObject({ status: 'on-going', end_time: expect.any(Number) });
  const [running] = await client.sessions('on-going');
  expect(running).toMatchObject({ _id: appointmentId, consultant: { _id: consultantId } });
  await expect(service.consultant('take', { who: 'member' })).rejects.toThrow('404');

  await service.consultant('move', { who: 'member', appointmentId });
  const moved = await service.realtime.get(`instant-transfers/${client.id}/${appointmentId}`);
  expect(moved).not.toEqual({ consultant: consultantId });

  await service.consultant('end', { who: 'member' });
  expect(await node()).toMatchObject({ status: 'completed', completed_at: expect.any(Number) });
  const [over] = await client.sessions('closed');
  expect(over).toMatchObject({ _id: appointmentId, completed_at: expect.any(Number) });

  const rating = {
    patient: client.id,
    consultant: consultantId,
    appointment: appointmentId,
    details: 'Kind',
  };
  const rate = () => client.post('api/rates/rate-consultant', { ...rating, rate: 5, qualityContact: 4 });
  expect((await rate()).status).toBe(200);
  expect((await rate()).data).toEqual({ err: { errors: [{ msg: expect.any(String) }] } });
});

test.each([
  ['plan', 'treatment-plans'],
  ['recommendProgram', 'treatment-plans'],
  ['offerMore', 'additional-appointments'],
  ['hold', 'delegated-appointments'],
  ['orderTests', 'delegated-ziridu-order'],
  ['move', 'transferModel'],
] as const)('a consultant can %s, and %s tells the patient', async (act, node) => {
  const { id } = await visitor(service, 'member');
  expect(await service.realtime.get(`${node}/${id}`)).toBeNull();
  await service.consultant(act, { who: 'member' });
  expect(await service.realtime.get(`${node}/${id}`)).toEqual(expect.any(Object));
});

test('a held session is confirmed by paying, and the offer is gone', async () => {
  const client = await visitor(service, 'later');
  const { appointmentId } = await service.consultant('hold', { who: 'later' });
  const accept = () =>
    client.post(`api/appointments-v3/delegations/${appointmentId}/accept`, { paymentMethod: 'halvioWallet' });
  expect((await accept()).data).toMatchObject({ appointment: { appointment_status: 'is-paid' } });
  expect(await service.realtime.get(`delegated-appointments/${client.id}`)).toBeNull();
  expect((await accept()).status).toBe(409);
});

test('sessions have their type, and the program that they belong to', async () => {
  const client = await visitor(service);
  const sessions = [...(await client.sessions('open')), ...(await client.sessions('closed'))];
  expect(sessions.every(({ category }) => category)).toBe(true);
  const { _id, progSubscription } = sessions.find(({ program }) => program)!;
  const joined = await client.get('api/program-subscriptions', { params: { id: progSubscription } });
  expect(JSON.stringify(joined.data.mileStone)).toContain(_id);
  const finished = await client.get('api/is-program-finished', { params: { id: progSubscription } });
  expect(finished.data).toMatchObject({ isFinished: false });
});
