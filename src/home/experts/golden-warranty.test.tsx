/*
 * Renders the home suggestion against a signed-in test service and the app's store, and checks the
 * heading, the guarantee text and the search requests. Each test writes the patient into the store
 * before it renders, so that the first render already meets the right patient. Failures of the
 * service are likewise set up before rendering.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { GoldenWarranty } from './GoldenWarranty';
// Loading it would take up the time that a test may last.
import './GoldenWarrantyComponent';

const service = signedInService();
const HOUR = 3_600_000;
/**
 * Counts back from now in milliseconds: ago(71) lies 71 × 3,600,000 = 255,600,000 before the
 * present. The cases of 71 and 73 hours stand on either side of the limit.
 */
const ago = (hours: number) => Date.now() - hours * HOUR;

/**
 * Lays the given fields over the user in the store. It runs inside act, so a mounted component has
 * taken in the change before the next line of the test.
 */
const patient = (fields: object) =>
  act(async () => {
    const user = store.getState().auth.user!;
    // The order of the spreads matters: the payment is cleared first, and a test that names one
    // sets it again. Fields that aren't named keep what the store holds.
    const payload = { ...user, user: { ...user.user, firstPaidAppointment: null, ...fields } };
    store.dispatch({ type: 'auth-user', payload });
  });

const onHome = (
  <NavigationContainer>
    <GoldenWarranty />
  </NavigationContainer>
);

const searches = async () => service.requests('v2.0/api/consultants/search');

test.each([
  ['signed up 71 hours ago', { created_at: ago(71) }, true],
  ['signed up 71 hours ago, told as a text', { created_at: new Date(ago(71)).toISOString() }, true],
  ['signed up 73 hours ago', { created_at: ago(73) }, false],
  ['has paid for a session', { created_at: ago(1), firstPaidAppointment: 'a1' }, false],
  ['has no date that can be read', { created_at: 'lately' }, false],
])('a patient who %s', async (_who, fields, isShown) => {
  await patient({ ...fields, autoMatchFlow: 'ONE_CONSULTANT' });
  renderIn('en', onHome);
  // No waiting here: the heading has to be missing right after the first render.
  if (!isShown) {
    expect(screen.queryByRole('heading')).toBeNull();
    return;
  }
  await screen.findByText(/Golden guarantee/);
  // Matching against an array also compares its length, so exactly one search may have gone out.
  // ONE_CONSULTANT shows in it as a limit of 1.
  expect(await searches()).toMatchObject([{ query: { limit: '1', page: '1' } }]);
});

test('without the realtime database three consultants come, and the next visit chooses again', async () => {
  await service.fail({ path: 'v2.0/api/patient/:id/generate-token', status: 500 });
  await patient({ created_at: ago(1) });
  renderIn('en', onHome);
  await waitFor(async () => expect(await searches()).toMatchObject([{ query: { limit: '3' } }]));
  // The three consultants were a fallback, so no flow may have been written to the patient.
  expect(store.getState().auth.user?.user.autoMatchFlow).toBeUndefined();
});

test('a payment takes the suggestion away at once', async () => {
  await patient({ created_at: ago(1), autoMatchFlow: 'THREE_CONSULTANTS' });
  renderIn('en', onHome);
  await screen.findByRole('heading');
  // The second change reaches a component that is already on screen, which is what the test is
  // about.
  await patient({ created_at: ago(1), firstPaidAppointment: 'a1' });
  expect(screen.queryByRole('heading')).toBeNull();
});

test('a search that fails leaves no title behind', async () => {
  await service.fail({ path: 'v2.0/api/consultants/search', status: 400 });
  await patient({ created_at: ago(1), autoMatchFlow: 'THREE_CONSULTANTS' });
  renderIn('en', onHome);
  // The title has to be seen first. Otherwise the wait below could pass before it had ever
  // appeared.
  await screen.findByRole('heading');
  await waitFor(() => expect(screen.queryByRole('heading')).toBeNull());
});
