import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { transferAppointmentManagement } from '@/foundation/store/slices/transfer-appointment';
import { getAppoointmentsApi } from '@/server/appointments';
import { consultantInCache } from '@/server/consultants';
import { renderAccessor, signedInService } from '@/server/testing';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { inFront, openScreens, press } from '@/shell/testing';
import { newestOf, readOffers } from './transfer-offers';
import { TransferredConsultantActionHOC } from './TransferredConsultantActionHOC';

const service = signedInService();
const path = 'api/appointment/transferAppointment';

function Profile() {
  const [isAsked, setIsAsked] = useState(true);
  return (
    <TransferredConsultantActionHOC
      setShowConsultModal={() => {}}
      isTransfareOptionVasible={isAsked}
      setTransfareOptionVasible={setIsAsked}
    />
  );
}

test('the session of this profile is refunded once, whatever was offered since', async () => {
  const setShowActionMessage = jest.fn();
  openScreens({ 'consultant-profile': Profile }, { appointmentId: 'mine', setShowActionMessage });
  store.dispatch(
    transferAppointmentManagement({
      appointmentData: { _id: 'newer' },
      currentTransferAppointment: { appointmentId: 'newer' },
    }),
  );
  await service.fail({ path, status: 400, body: { message: 'Not now' }, times: 1 });
  await press('Reject and get a refund', 2);
  await screen.findByText('Not now');
  expect(setShowActionMessage).not.toHaveBeenCalled();

  // Nothing is decided, so the question comes again.
  fireEvent.click(screen.getByText('Close'));
  await service.fail({ path, status: 200, body: {} });
  await press('Reject and get a refund', 2);
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
  expect(setShowActionMessage).toHaveBeenCalledWith('rejected');
  const body = { appointmentId: 'mine', refund: true };
  expect(await service.requests(path)).toMatchObject([{ body }, { body }]);
});

test('home tells of a refund also when the patient went there before the answer', async () => {
  const setShowActionMessage = jest.fn();
  openScreens({ 'consultant-profile': Profile }, { appointmentId: 'mine', setShowActionMessage });
  await service.fail({ path, status: 200, body: {}, delayMs: 500 });
  await press('Reject and get a refund');
  await waitFor(async () => expect(await service.requests(path)).toHaveLength(1));
  await act(async () => navigationRef.goBack());
  expect(setShowActionMessage).not.toHaveBeenCalled();
  await waitFor(() => expect(setShowActionMessage).toHaveBeenCalledWith('rejected'));
});

test('a profile that arrives after the sign-out doesn’t open', async () => {
  const { data } = await getAppoointmentsApi(1, true);
  const id = data.find(({ consultant }) => consultant)!.consultant!._id;
  const { result } = renderAccessor(() => useOpenProfile({ consultantId: id }));
  const open = jest.fn();
  await act(async () => {
    const late = result.current.open(open);
    store.dispatch({ type: 'auth-reset' });
    await late;
  });
  expect(consultantInCache(id)).toBeDefined();
  expect(open).not.toHaveBeenCalled();
});

test('the newest offer that still waits comes first', () => {
  const offer = (appointmentId: string, more?: object) => ({
    active: true,
    appointmentId,
    consultant: { id: 'c' },
    ...more,
  });
  const offers = readOffers({
    a: offer('first', { transferDate: 5 }),
    b: offer('newest', { transferDate: 9 }),
    c: offer('answered', { transferDate: 10, active: false }),
    d: offer('undated'),
  });
  expect(offers.map(({ appointmentId }) => appointmentId)).toEqual(['first', 'newest', 'undated']);
  expect(newestOf(offers)?.appointmentId).toBe('newest');
  expect(readOffers(null)).toEqual([]);
});
