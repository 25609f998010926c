import { screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { openScreen, press } from '@/shell/testing';

const service = signedInService();
const ELIGIBILITY = 'v2.0/api/insurance/waseel/eligibility-check';

async function openAs(who: 'fresh' | 'insured' | 'twoMemberships') {
  store.dispatch({ type: 'auth-user', payload: await service.session(who) });
  await openScreen('add-insurance-screen');
  await screen.findByText('Link your policy');
}

const buttons = () =>
  screen
    .getAllByRole('button')
    .map((button) => button.getAttribute('aria-label'))
    .filter((name) => name?.includes(','));

test('each patient is offered the next step, and it opens', async () => {
  await openAs('fresh');
  expect(buttons()).toEqual(['Check now, Personal verification']);
  await press('Check now, Personal verification');
  await screen.findByRole('dialog', { name: 'Personal verification' });
});

test('a verified patient links a policy', async () => {
  await openAs('twoMemberships');
  expect(buttons()).toEqual(['Link my insurance, Link your policy']);
  await press('Link my insurance, Link your policy');
  await screen.findByRole('dialog', { name: 'Link your insurance' });
});

test('a refused cover is asked for once at each press, and then a session can be booked', async () => {
  await service.fail({ path: ELIGIBILITY, status: 400, body: { message: 'Not covered' }, times: 2 });
  await openAs('insured');
  const check = 'Check now, Check your cover';
  await waitFor(async () => expect(await service.requests(ELIGIBILITY)).toHaveLength(1));
  await press(check);
  await screen.findByText('Not covered');
  await press('Close');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  const asked = (await service.requests(ELIGIBILITY)).length;
  await press(check);
  await screen.findByText('You are covered');
  expect(await service.requests(ELIGIBILITY)).toHaveLength(asked + 1);
  expect(buttons()).toEqual(['Book now, Book a session']);
});
