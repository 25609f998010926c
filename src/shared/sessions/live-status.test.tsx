import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setCurrentAppointment } from '@/foundation/store/slices/current-appointment';
import { appointmentsApi } from '@/server/appointments';
import { myProgramsKey, programSubscriptionKey } from '@/server/programs';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService } from '@/server/testing';
import { useUpdateCurrentAppointment } from './live-status';

const service = signedInService();
const current = () => store.getState().currentAppointment.appointment;

test('the current session begins and ends with what the service says, and no other one does', async () => {
  const [first, second] = (await appointmentsApi('pending')).data;
  const open = (session = first!) => act(async () => store.dispatch(setCurrentAppointment(session)));
  const tell = (node: object) => service.realtime.set(`appointment-status/${first!.id}`, node);
  await open();
  renderAccessor(useUpdateCurrentAppointment);

  const end = Date.now() + 3_600_000;
  await tell({ status: 'on-going', end_time: new Date(end).toISOString() });
  await waitFor(() => expect(current()).toMatchObject({ status: 'on-going', end_time: end }));
  // The servers' own record still says "pending", but only there the whole consultant can be read.
  const { consultant } = first!;
  await tell({ status: 'completed', isFollowUp: true, consultant: { _id: consultant!._id } });
  await waitFor(() => expect(current()).toMatchObject({ status: 'completed', isFollowUp: true, consultant }));
  expect(await service.requests(`api/appointments/${first!.id}`)).toHaveLength(1);

  await open(second);
  await tell({ status: 'cancelled' });
  await open();
  await waitFor(() => expect(current()?.status).toBe('cancelled'));
  await open(second);
  expect(current()?.status).toBe(second!.status);
});

test('the last session of a program’s stage moves the program on', async () => {
  const [session] = (await appointmentsApi('pending')).data;
  const keys = [programSubscriptionKey('s'), myProgramsKey(false, '')];
  for (const key of keys) queryClient.setQueryData(key, 'as it was');
  await act(async () => store.dispatch(setCurrentAppointment({ ...session!, progSubscription: 's' })));
  renderAccessor(useUpdateCurrentAppointment);
  await service.realtime.set(`appointment-status/${session!.id}`, { status: 'completed' });
  const isStale = () => keys.map((key) => queryClient.getQueryState(key)?.isInvalidated);
  await waitFor(() => expect(isStale()).toEqual([true, true]));
});
