/*
 * Checks the company page and its two banners through rendered screens, with a test service that
 * can fail or delay single paths. The tests share one store and one query client, so what a test
 * dispatches has to be undone where later tests depend on it. Texts are mostly looked up through
 * strings, so a change of wording there doesn't break them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, openScreens, press } from '@/shell/testing';
import HalvioBusinessBanner from './HalvioBusinessBanner';
import NewHalvioBusinessBannerHOC from './NewHalvioBusinessBanner';

const service = signedInService();
const COMPANIES = 'v2.0/api/companies';
const company = () => screen.findByText('Sahab Air');

test('companies that couldn’t be read are reported, and other parts are left out', async () => {
  // Only the first request for the companies fails, so the one after tryAgain gets through. The
  // failure of the ratings has no such limit.
  await service.fail({ path: COMPANIES, status: 400, times: 1 });
  await service.fail({ path: 'api/home-rates', status: 400 });
  await openScreen('halvioBusinessRedeem', { fromHome: true });
  await screen.findByText(strings.companiesNotLoaded);
  expect(screen.queryByText(strings.clients_testimonials)).toBeNull();
  await press(strings.tryAgain);
  await company();
});

test('the companies come only when nothing above can push them away any more', async () => {
  await service.fail({ path: 'api/home-rates', delayMs: 1500 });
  await openScreen('halvioBusinessRedeem', { fromHome: true });
  // Waiting for the cache first gives the next check its meaning: the companies have arrived and
  // are held back, rather than still being on their way.
  await waitFor(() => expect(queryClient.getQueryData(['companies'])).toBeDefined());
  expect(screen.queryByText('Sahab Air')).toBeNull();
  await company();
  expect(screen.getByText(strings.clients_testimonials)).toBeTruthy();
});

test('a guest signs in before anything is asked', async () => {
  store.dispatch({ type: 'auth-reset' });
  store.dispatch(setNoLoginUser(true));
  await openScreen('halvioBusinessRedeem', { fromHome: true });
  fireEvent.click(await company());
  expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
  expect(screen.queryByRole('dialog')).toBeNull();
  // The flag lives in the shared store, and the next tests would otherwise begin as a guest.
  store.dispatch(setNoLoginUser(false));
});

test.each([
  ['the older banner', HalvioBusinessBanner],
  ['the newer banner', NewHalvioBusinessBannerHOC],
])('%s leads to the offer, and verified employees to their specialists', async (_name, Banner) => {
  const open = async () => {
    // Each call mounts the banner afresh, so the second one renders with the employee who was
    // signed in between. The opened screen is read before unmounting, while it is still there.
    const { unmount } = openScreens({ host: Banner });
    fireEvent.click(await screen.findByRole('button', { name: /Do you work for a company/ }));
    const opened = inFront();
    unmount();
    return opened;
  };
  expect(await open()).toMatchObject({ name: 'halvioBusinessRedeem', params: { fromHome: true } });
  const employee = await service.session('employee');
  act(() => void store.dispatch({ type: 'auth-user', payload: employee as never }));
  expect(await open()).toMatchObject({
    name: 'new-consultants-screen',
    params: { isCompanyConsultants: true, companyId: employee.user.company },
  });
});
