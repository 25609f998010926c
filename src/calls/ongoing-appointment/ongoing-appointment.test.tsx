import { act, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { openScreens } from '@/shell/testing';
import { OngoingAppointment } from './OngoingAppointment';

const service = signedInService();

test('a session that has begun while the app was behind others is there on the return', async () => {
  store.dispatch({ type: 'auth-user', payload: await service.session('later') });
  const look = (state: DocumentVisibilityState) => {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  };
  openScreens({ home: OngoingAppointment });
  await waitFor(async () => expect(await service.requests('api/appointments')).toHaveLength(1));
  look('hidden');
  await service.consultant('begin', { who: 'later' });
  look('visible');
  await screen.findByText('Your session is running');
});
