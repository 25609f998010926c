import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { awaitedSession } from '@/shared/sessions/called-off';
import { openScreens } from '@/shell/testing';
import { HomeBottom } from './HomeBottom';

const service = signedInService();

test('whoever waited in vain is told so once, and not above a session that lapses', async () => {
  const waiting = { _id: 'vain', type: 'instant', status: 'pending' };
  const gone = { ...waiting, status: 'expired' };
  const session = await service.session('waiting');
  store.dispatch({ type: 'auth-user', payload: session });
  store.dispatch(setSnackBarStatus({ haveOngoingAppointment: false }));
  // The service uses the reply of the more exact path.
  await service.fail({
    path: 'api/:any/last-pending-appointment',
    status: 200,
    body: { result: waiting },
  });
  await service.fail({ path: 'api/appointments/vain', status: 200, body: gone });

  const openHome = () => openScreens({ home: () => <HomeBottom setRoom={() => {}} /> });
  openHome();
  const news = 'No specialist could take your session';
  const held = 'Thank you for your trust';
  await screen.findByText(held);
  await waitFor(async () => expect(await service.requests('api/appointments/vain')).not.toHaveLength(0));
  expect(screen.queryByText(news)).toBeNull();
  await service.realtime.set(`delegated-appointments/${session.user.id}`, null);
  await screen.findByText(news);

  // The server no longer names the session, and the patient hasn't read of it yet.
  cleanup();
  const next = 'api/appointments/last-pending-appointment';
  await service.fail({ path: next, status: 200, body: { result: null } });
  queryClient.clear();
  openHome();
  await screen.findByText(news);
  fireEvent.click(screen.getByLabelText('Close'));
  await waitFor(() => expect(screen.queryByText(news)).toBeNull());
  expect(awaitedSession.read()).toBeUndefined();
}, 30_000);
