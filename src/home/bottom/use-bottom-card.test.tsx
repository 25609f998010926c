import { fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setSnackBarStatus } from '@/foundation/store/slices/snack-bar-status';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { HomeBottom } from './HomeBottom';

const service = signedInService();

test('whoever waited in vain is told so once, and not above a session that lapses', async () => {
  const waiting = { _id: 'vain', type: 'instant', status: 'pending' };
  const gone = { ...waiting, status: 'expired' };
  const session = await service.session('waiting');
  store.dispatch({ type: 'auth-user', payload: session });
  store.dispatch(setSnackBarStatus({ haveOngoingAppointment: false }));
  const next = 'api/appointments/last-pending-appointment';
  await service.fail({ path: next, status: 200, body: { result: waiting } });
  await service.fail({ path: 'api/appointments/vain', status: 200, body: gone });

  openScreens({ home: () => <HomeBottom setRoom={() => {}} /> });
  const news = 'No specialist could take your session';
  const held = 'Thank you for your trust';
  await screen.findByText(held);
  await waitFor(async () => expect(await service.requests('api/appointments/vain')).not.toHaveLength(0));
  expect(screen.queryByText(news)).toBeNull();
  await service.realtime.set(`delegated-appointments/${session.user.id}`, null);
  await screen.findByText(news);
  fireEvent.click(screen.getByLabelText('Close'));
  await waitFor(() => expect(screen.queryByText(news)).toBeNull());
}, 30_000);
