import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { latestPendingAppointmentKey } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { HomeBottom } from './HomeBottom';

const service = signedInService();

test('whoever waited in vain is told so until they have read it, also above a session that lapses', async () => {
  const waiting = { _id: 'vain', type: 'instant', status: 'pending' };
  const session = await service.session('waiting');
  store.dispatch({ type: 'auth-user', payload: session });
  store.dispatch(setSnackBarStatus({ haveOngoingAppointment: false }));
  // The service uses the reply of the more exact path.
  const next = (path: string, result: object | null) => service.fail({ path, status: 200, body: { result } });
  await next('api/:any/last-pending-appointment', waiting);
  await service.fail({ path: 'api/:any/vain', status: 200, body: waiting });

  const openHome = () => openScreens({ home: () => <HomeBottom setRoom={() => {}} /> });
  openHome();
  const news = 'No specialist could take your session';
  const held = 'Thank you for your trust';
  await screen.findByText(held);
  await waitFor(() => expect(storage.getString('@awaitedSession')).toBe('vain'));
  expect(screen.queryByText(news)).toBeNull();
  await service.fail({ path: 'api/appointments/vain', status: 200, body: { ...waiting, status: 'expired' } });
  await service.realtime.set('appointment-status/vain', { status: 'expired' });
  await screen.findByText(news);
  expect(screen.queryByText(held)).not.toBeNull();

  // The server no longer names the session, and another one runs.
  cleanup();
  await next('api/appointments/last-pending-appointment', null);
  queryClient.clear();
  store.dispatch(setSnackBarStatus({ haveOngoingAppointment: true }));
  openHome();
  await screen.findByText(news);
  fireEvent.click(screen.getByLabelText('Close'));
  await waitFor(() => expect(screen.queryByText(news)).toBeNull());
  expect(storage.getString('@awaitedSession')).toBeUndefined();
});

test('nobody is said to be looked for once the insurer has refused, also after the patient has read that', async () => {
  store.dispatch({ type: 'auth-user', payload: await service.session('member') });
  store.dispatch(setSnackBarStatus({ haveOngoingAppointment: false }));
  const answered = async (answer: string) => {
    const insured = { type: 'instant', coveredByInsurance: true, isInsuranceFollowUp: false };
    const body = { _id: answer, status: 'pending', ...insured, insurancePreAuthRequestStatus: answer };
    await service.fail({ path: `api/appointments/${answer}`, status: 200, body });
    const path = 'api/appointments/last-pending-appointment';
    await service.fail({ path, status: 200, body: { result: body }, times: 1 });
  };
  await answered('pending');
  await answered('rejected');
  openScreens({ home: () => <HomeBottom setRoom={() => {}} /> });
  const search = 'We’re finding you a specialist';
  await screen.findByText(search);
  await queryClient.invalidateQueries({ queryKey: latestPendingAppointmentKey() });
  await waitFor(() => expect(screen.queryByText(search)).toBeNull());
});
