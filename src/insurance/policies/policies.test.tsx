import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { configureAxios } from '@/server/client';
import { eligibilityKey } from '@/server/insurance';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const ELIGIBILITY = 'v2.0/api/insurance/waseel/eligibility-check';
const signIn = async (who: 'insured' | 'running') => {
  store.dispatch({ type: 'auth-user', payload: await service.session(who) });
  configureAxios();
};
const asked = async () => (await service.requests(ELIGIBILITY)).map(({ query }) => query.cchi);

test('a deleted policy pays no more, also when the reply of its deletion got lost', async () => {
  await signIn('insured');
  await openScreen('insurance-list-screen');
  const [first, second] = await screen.findAllByRole('radio');
  expect(first!.getAttribute('aria-checked')).toBe('true');
  fireEvent.click(second!);
  await waitFor(async () => expect(new Set(await asked()).size).toBe(2));
  const [kept, deleted] = await asked();
  // Of the other policy that isn't true, so its card says whose it is.
  await screen.findByText('This policy has expired');
  screen.getByText('Al Rajhi Co. for Cooperative Insurance: This policy has expired');

  await press('More about this policy: Al Rajhi Co. for Cooperative Insurance');
  fireEvent.click(await screen.findByRole('menuitem', { name: 'Delete' }));
  const path = 'v2.0/api/insurance/waseel/cchi/delete/:id';
  await service.fail({ path, status: 404, times: 1 });
  await service.fail({
    method: 'GET',
    path: 'v2.0/api/insurance/waseel/cchi',
    status: 200,
    body: { data: [{ _id: kept, insuranceCompanyName: 'Someone', insurancePlan: {} }], pageCount: 1 },
  });
  await press('Delete for good');
  await screen.findByText('Someone');
  expect(screen.queryAllByRole('radio')).toEqual([]);
  await press('Book an instant session');
  await screen.findByText('Would you like to book an instant session?');
  expect((await asked()).at(-1)).toBe(kept);
  expect(kept).not.toBe(deleted);
});

test('an insurer who has said yes isn’t asked again', async () => {
  await openScreen('insurance-list-screen');
  await screen.findByText('31048275');
  // Nothing on the screen tells that the answer has come.
  await waitFor(async () => {
    const [cchi] = await asked();
    expect(queryClient.getQueryData(eligibilityKey(cchi))).toBeDefined();
  });
  await press('Book an instant session');
  await screen.findByText('Would you like to book an instant session?');
  expect(await asked()).toHaveLength(1);
});

test('a cover that couldn’t be checked is checked again with other answers, and once', async () => {
  await service.fail({ path: ELIGIBILITY, status: 500, times: 1 });
  await openScreen('insurance-list-screen');
  fireEvent.click(await screen.findByText('We couldn’t check your cover'));
  const form = await waitFor(() => {
    expect(inFront()).toMatchObject({
      name: 'eligibility-screen',
      params: { maritalStatus: 'U', job: 'administration' },
    });
    return inFront()!.params;
  });
  act(() => navigationRef.goBack());
  expect(screen.queryByRole('alert')).toBeNull();

  await openScreen('eligibility-screen', form as { insuranceId: string });
  fireEvent.click(await screen.findByRole('radio', { name: 'Divorced' }));
  const path = 'v2.0/api/insurance/waseel/cchi/:id/revalidate';
  await service.fail({ path, status: 500, times: 1 });
  await press('Check now');
  const problem = await screen.findByRole('dialog');
  fireEvent.click(within(problem).getByRole('button', { name: 'Close' }));
  await press('Check now', 2);
  await waitFor(() => expect(inFront()?.name).toBe('insurance-list-screen'));
  expect((await service.requests(path)).map(({ body }) => body)).toEqual(
    Array(2).fill({ maritalStatus: 'D', occupation: 'administration' }),
  );
});

test('a guest has no policy and asks for none', async () => {
  await openScreen('insurance-list-screen');
  await screen.findByText('31048275');
  await waitFor(async () => expect(await asked()).toHaveLength(1));
  const before = (await service.requests()).length;
  act(() => {
    store.dispatch({ type: 'auth-reset' });
    store.dispatch(setNoLoginUser(true));
  });
  await press('Link my insurance');
  expect(store.getState().utils.isNoUserLoginModalOpen).toBe(true);
  expect(screen.queryByText('31048275')).toBeNull();
  expect((await service.requests()).length).toBe(before);
});
