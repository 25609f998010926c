/*
 * Tests the membership from its small calculations up to whole screens. The calculations are
 * called directly with tables of cases. For the screens, `service.fail` first sets what a path
 * answers, which can also be an ordinary answer with status 200; then a screen is opened and its
 * buttons are pressed by their labels. The outcome is read from the screen in front, the query
 * cache, the store or the requests that were sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, openScreens, press } from '@/shell/testing';
import { savingOf } from './landing/pieces';
import { HalvioPlusBannerInsidePayment } from './offer';
import HalvioPlusOfferModalHOC from './offer/HalvioPlusOfferModalHOC';
import { timeLeftOf } from './usage/EndSubscriptionLabel';
import { arcsOf } from './usage/HalvioPlusSubscription';

const service = signedInService();
const usage = (body: object) => service.fail({ path: 'api/halvio-plus/usage', status: 200, body });
/**
 * The price matters as much as the type: `HalvioPlusFlow2` draws no plan whose `newPrice` is
 * missing.
 */
const member = {
  subscriptionId: { plan: { _id: 'gold', type: 'GOLD', sessions: 2, price: { newPrice: 299 } } },
};

// Each row is the former price, the new one and the result. From 999 to 799 is 20.02 percent and
// must come out as 20; equal prices and a former price of 0 must give no saving at all.
test.each([
  [1000, 800, 20],
  [999, 799, 20],
  [300, 250, 17],
  [300, 300, undefined],
  [0, 250, undefined],
])('from %s to %s riyals saves %s percent', (oldPrice, newPrice, saving) => {
  expect(savingOf({ oldPrice, newPrice })).toBe(saving);
});

// Days are rounded down: 30 hours are 1.25 days and read as 1, 92 are 3.83 and read as 3. Half an
// hour, 96 hours and an end that has passed give no label. The Arabic column covers the separate
// forms for one, two and a few.
test.each([
  [0.5, undefined, undefined],
  [5, '5 hours', '5 ساعات'],
  [30, '1 day', 'يوم واحد'],
  [50, '2 days', 'يومين'],
  [92, '3 days', '3 أيام'],
  [96, undefined, undefined],
  [-1, undefined, undefined],
])('with %s hours left', (hours, english, arabic) => {
  // One reading of the clock serves the end and both calls. With a later one, exactly 96 hours
  // would shrink to just under, and the row would no longer test the limit.
  const now = Date.now();
  const end = new Date(now + hours * 3_600_000).toISOString();
  expect([timeLeftOf(end, now, false), timeLeftOf(end, now, true)]).toEqual([english, arabic]);
});

test('the ring is whole for none and for all, else two arcs with gaps', () => {
  expect(arcsOf(0, 2)).toMatchObject({ used: { share: 0 }, left: { share: 1 } });
  // Three used out of two must still give a share of 1, not 1.5.
  expect(arcsOf(3, 2)).toMatchObject({ used: { share: 1 }, left: { share: 0 } });
  const half = arcsOf(1, 2);
  // Each half of the ring gives up 0.025 at either end: the used arc runs from 0.025 to 0.475, the
  // other from 0.525 to 0.975, which leaves gaps of 0.05 between them.
  expect(half.used).toEqual({ start: 0.025, share: 0.45 });
  expect(half.left).toEqual({ start: 0.525, share: 0.45 });
});

test('gold comes first, and what is chosen is what is bought', async () => {
  await usage({});
  await openScreen('halvioPlus', {});
  const row = await screen.findByRole('slider', { name: 'Membership plan' });
  expect(row.getAttribute('aria-valuetext')).toBe('Gold');
  fireEvent.keyDown(row, { key: 'ArrowRight' });
  // Waits for the new choice to be in place before buying, since the price of 149 expected at the
  // end belongs to silver.
  await waitFor(() => expect(row.getAttribute('aria-valuetext')).toBe('Silver'));
  await press('Start now');
  await waitFor(() =>
    expect(inFront()).toMatchObject({ name: 'payment-screen', params: { price: 149, isHalvioPlus: true } }),
  );
});

test('a member who asks for a plan sees the one that is there', async () => {
  await usage(member);
  await openScreen('halvioPlus', {});
  // The same button leads to payment in the test before; here the membership that is found leads
  // to its details.
  await press('Start now');
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'halvio-plus-details' }));
});

test.each([
  ['that is answered', undefined],
  ['whose answer gets lost', { method: 'DELETE', path: 'api/halvio-plus', status: 0 }],
  ['that finds nothing left to end', { method: 'DELETE', path: 'api/halvio-plus', status: 404 }],
])('a membership ends once, also by a request %s', async (_which, failure) => {
  // `times: 1` hands out the membership for one reading only, so a reading after the request to
  // end it doesn't get this answer again.
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: member, times: 1 });
  await openScreen('halvio-plus-details');
  await screen.findByLabelText('End my membership');
  if (failure) await service.fail(failure);
  // Presses twice on purpose: the count of `DELETE` requests at the end must still be one.
  await press('End my membership', 2);
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'home-bottom-tabs' }));
  const sent = (await service.requests('api/halvio-plus')).filter(({ method }) => method === 'DELETE');
  expect(sent).toHaveLength(1);
  expect(queryClient.getQueryData(halvioPlusSubscriptionKey())).toBeFalsy();
});

test('without any answer the patient reads that the end isn’t certain, and the next look asks again', async () => {
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: member, times: 1 });
  await openScreen('halvio-plus-details');
  await screen.findByLabelText('End my membership');
  await service.fail({ method: 'DELETE', path: 'api/halvio-plus', status: 0 });
  // With the deletion unanswered and the reading refused as well, nothing tells whether the
  // membership has ended. The page must then stay open, and the cached membership is marked as
  // outdated, which makes the next look read it again.
  await service.fail({ path: 'api/halvio-plus/usage', status: 500 });
  await press('End my membership');
  await screen.findByText(/we don’t know yet whether your membership has ended/);
  expect(queryClient.getQueryState(halvioPlusSubscriptionKey())).toMatchObject({ isInvalidated: true });
  expect(inFront()).toMatchObject({ name: 'halvio-plus-details' });
});

test('an invitation stays in its place while the membership is read again', async () => {
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: {}, times: 1 });
  openScreens({ start: HalvioPlusBannerInsidePayment });
  await screen.findByText(/Get free sessions/);
  // The 300 ms keep the second reading under way long enough to look at the screen meanwhile.
  // Without them it could be over before `isFetching` is seen at 1.
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: member, delayMs: 300 });
  // `void` drops the promise, so `act` returns at once and doesn't wait for the reading to end.
  act(() => void queryClient.invalidateQueries({ queryKey: halvioPlusSubscriptionKey() }));
  await waitFor(() => expect(queryClient.isFetching()).toBe(1));
  // This is a check in itself: `getByText` throws if the invitation has gone.
  screen.getByText(/Get free sessions/);
  await waitFor(() => expect(screen.queryByText(/Get free sessions/)).toBeNull());
});

test('the offer comes after five stars, and never again once it was closed', async () => {
  await usage({});
  store.dispatch({ type: 'set-halvio-plus-modal-5-star-rate', payload: true });
  const { unmount } = openScreens({ start: HalvioPlusOfferModalHOC });
  await press('Don’t ask again');
  // The flag set by the five stars is still on after closing, so the second opening shows that the
  // refusal alone keeps the offer away.
  expect(store.getState().halvioPlusModal.display).toBe(true);
  unmount();
  openScreens({ start: HalvioPlusOfferModalHOC });
  // Gives a dialog that opens late 600 ms to show up; looking at once could pass merely because it
  // was too early.
  await act(() => new Promise((done) => setTimeout(done, 600)));
  expect(screen.queryByRole('dialog')).toBeNull();
});
