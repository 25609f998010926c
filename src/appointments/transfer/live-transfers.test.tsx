import { act, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { transferAppointmentManagement } from '@/foundation/store/slices/transfer-appointment';
import { onValue } from '@/platform/realtime';
import { getAppoointmentsApi } from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';
import { signedInService } from '@/server/testing';
import { inFront, openScreens } from '@/shell/testing';
import { TransferAppointmentManagementHOC } from './TransferAppointmentManagementHOC';
import { useInstantTransfersListener } from './use-instant-transfers-listener';

const service = signedInService();
const userId = () => store.getState().auth.user!.user.id;

test('the screen of an instant session closes once another consultant has the session, and only then', async () => {
  const path = `instant-transfers/${userId()}/mine`;
  const take = (consultant: string) => service.realtime.set(path, { consultant });
  const heard = jest.fn();
  function Session() {
    useInstantTransfersListener('mine', 'instant');
    useFirebaseListener(() => onValue(path, heard), []);
    return null;
  }
  await take('same');
  openScreens({ session: Session }, { consultantId: 'same' });
  await waitFor(() => expect(heard).toHaveBeenCalled());
  expect(inFront()?.name).toBe('session');
  await take('another');
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
  expect(inFront()?.params).toEqual({ screen: 'appointments' });
});

test('an offer that is taken back and made again is asked about again', async () => {
  const session = (await getAppoointmentsApi(1, true)).data.find(({ consultant }) => consultant)!;
  const path = `transferModel/${userId()}`;
  const offer = {
    active: true,
    transferDate: 1,
    appointmentId: session._id,
    consultant: { id: session.consultant!._id },
  };
  const isAsked = (expected: boolean) =>
    waitFor(() => expect(store.getState().transferAppointment.openTransferAppointmentModal).toBe(expected));
  openScreens({ home: TransferAppointmentManagementHOC });
  for (const _time of ['first', 'again']) {
    await service.realtime.set(path, { offer });
    await isAsked(true);
    act(() => void store.dispatch(transferAppointmentManagement({ openTransferAppointmentModal: false })));
    await service.realtime.set(path, null);
    await waitFor(() => expect(store.getState().transferAppointment.currentTransferAppointment).toEqual({}));
  }
});
