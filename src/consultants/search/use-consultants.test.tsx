/*
 * Runs `useConsultants` against a scripted service and checks both the rows it returns and the
 * queries it sends. Most cases script a reply first, then mount the hook, wait for data and read
 * the request log, where a surplus request shows up as a surplus entry. The store is shared by all
 * the cases, so what one of them selects has to be cleared after it.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { configureAxios } from '@/server/client';
import { signedInService } from '@/server/testing';
import { type OpenedList } from '@/shared/opened-list';
import { type ListKind, useConsultants } from './use-consultants';

// Whose list is never asked for again because a policy has come late.
const service = signedInService('later');
const SEARCH = 'v2.0/api/consultants/search';

// A selection left in the store would narrow the list of the next test.
afterEach(() => store.dispatch({ type: 'clear-selected-items' }));

type Props = { kind: ListKind; search?: Parameters<typeof useConsultants>[1] };

/**
 * `rerender` passes new props to the same mounted hook, so it counts as one visit; only a new
 * `openList` starts another.
 */
function openList(initialProps: Props) {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(({ kind, search }: Props) => useConsultants(kind, search), { wrapper, initialProps });
}

/**
 * The queries in the order they were sent. Their values are compared as text, hence '1' for page 1
 * and 'true' for a flag.
 */
const asked = async () => (await service.requests(SEARCH)).map(({ query }) => query);

test('pages join into one list without a consultant twice, and no page is asked for twice', async () => {
  const { result } = openList({ kind: 'therapists' });
  await waitFor(() => expect(result.current.data).toHaveLength(20));
  const [first] = result.current.data!;

  // While the patient reads, the order moves on: the first one comes again.
  await service.fail({
    path: SEARCH,
    status: 200,
    body: { page: 2, pageCount: 2, data: [{ _id: first!._id, cost: 300 }, { _id: 'new' }] },
  });
  // The second call comes before the first has its reply; together they may ask for page 2 only
  // once.
  act(() => {
    void result.current.fetchNextPage();
    void result.current.fetchNextPage();
  });
  // 20 rows and 2 more make 22, less the one that came twice: 21.
  await waitFor(() => expect(result.current.data).toHaveLength(21));
  // The repeated consultant keeps the first place but takes the later record: 300 for 60 minutes
  // is shown as 150 for 30.
  expect(result.current.data![0]).toMatchObject({ _id: first!._id, cost: '150' });
  expect(result.current.hasNextPage).toBe(false);
  expect((await asked()).map(({ page }) => page)).toEqual(['1', '2']);
});

test('the doctors’ list gives way while a filter makes one list of all', async () => {
  // A name makes one list of all, so "doctors" goes idle and sends nothing; the first query logged
  // below is that of the therapists.
  const { result, rerender } = openList({ kind: 'doctors', search: { name: 'نورة' } });
  expect(result.current.isIdle).toBe(true);
  rerender({ kind: 'therapists', search: { name: 'نورة' } });
  await waitFor(() => expect(result.current.data).toBeDefined());
  const [query] = await asked();
  expect(query).toMatchObject({ text: 'نورة' });
  expect(query).not.toHaveProperty('type');
});

test.each<[string, OpenedList, object]>([
  ['a company', { companyId: 'c' }, { halvioBusiness: 'true' }],
  ['half prices', { isOffer50Discount: true }, { canOffer50PercentDiscount: 'true' }],
  ['couples', { isCoupleTherapyScreen: true }, { canShareCallLink: 'true' }],
])('a list for %s says so in its search', async (_what, opened, query) => {
  const { result } = openList({ kind: '', search: { opened } });
  await waitFor(() => expect(result.current.data).toBeDefined());
  // `toMatchObject` on an array also compares its length, so this proves that a single request was
  // sent.
  expect(await asked()).toMatchObject([query]);
});

test('a patient with a policy loads the list once, with the policy', async () => {
  // `fail` scripts any reply, a good one with status 200 too. This one has no delay, so the policy
  // is known before the hook's patience of 500 ms runs out.
  await service.fail({
    path: 'v2.0/api/insurance/waseel/cchi',
    status: 200,
    body: { data: [{ _id: 'policy' }], page: 1, pageCount: 1 },
  });
  const { result } = openList({ kind: 'clinics' });
  await waitFor(() => expect(result.current.data).toBeDefined());
  const queries = await asked();
  expect(queries).toMatchObject([{ cchi: 'policy', adult: 'true' }]);
  expect(queries[0]).not.toHaveProperty('coversInsurance');
});

test('a slow insurance service holds no list up; its rows are read again where they stand', async () => {
  const body = { data: [{ _id: 'policy' }], page: 1, pageCount: 1 };
  // With 3000 ms the policy comes long after those 500 ms, so the list first loads without it.
  await service.fail({ path: 'v2.0/api/insurance/waseel/cchi', status: 200, body, delayMs: 3000 });
  const { result } = openList({ kind: 'clinics' });
  await waitFor(() => expect(result.current.data).toHaveLength(20));
  // The id is made from the query key, which leaves out the patient's own policy. That is why the
  // same rows can be read again without counting as a new search.
  const { searchId } = result.current;
  expect((await asked())[0]).not.toHaveProperty('cchi');

  await waitFor(async () => expect(await asked()).toHaveLength(2));
  expect((await asked())[1]).toMatchObject({ cchi: 'policy', adult: 'true', page: '1' });
  expect(result.current.data).toHaveLength(20);
  // A new search would take the list back to its top.
  expect(result.current.searchId).toBe(searchId);
});

// For the member, 200 an hour is 100 for 30 minutes, and 20 percent off leaves 80; 3 of 4 sessions
// are used, so one is still free. An expired membership gives neither, though its amount is still
// 20.
test.each([
  [
    'a member',
    { amount: 20, subscriptionId: { plan: { sessions: 4 } }, freeAppointmentsCount: 3 },
    '80',
    true,
  ],
  ['a member of the past', { amount: 20, expired: true }, null, false],
  ['somebody who never was one', {}, null, false],
])('%s sees the price that is theirs', async (_who, usage, halvioPlusCostValue, showFreeSession) => {
  const consultant = { _id: 'a', cost: 200, isHalvioPlus: true };
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: usage });
  await service.fail({ path: SEARCH, status: 200, body: { data: [consultant] } });
  const { result } = openList({ kind: '' });
  await waitFor(() =>
    expect(result.current.data).toMatchObject([{ cost: '100', halvioPlusCostValue, showFreeSession }]),
  );
});

// A guest can have no policy, so the list does not wait for one.
test('a guest sees the list too', async () => {
  store.dispatch({ type: 'auth-reset' });
  configureAxios();
  store.dispatch(setNoLoginUser(true));
  const { result } = openList({ kind: 'therapists' });
  await waitFor(() => expect(result.current.data).toHaveLength(20));
});

test('a selection counts once it is applied', async () => {
  // Selected but not yet applied: the first request must go out without it. Setting `filterNow`
  // changes the request and with it the query key, which brings the second.
  store.dispatch({ type: 'set-selected-items', itemType: 'gender', value: 'female' });
  const { result } = openList({ kind: '' });
  await waitFor(() => expect(result.current.data).toBeDefined());
  act(() => void store.dispatch({ type: 'set-filter-now', value: true }));
  await waitFor(async () => expect(await asked()).toHaveLength(2));
  const [before, after] = await asked();
  expect(before).not.toHaveProperty('gender');
  expect(after).toMatchObject({ gender: 'female' });
});

test('each visit reads the list afresh; a refresh that fails leaves what stood there', async () => {
  const first = openList({ kind: 'therapists' });
  await waitFor(() => expect(first.result.current.data).toBeDefined());
  first.unmount();
  const second = openList({ kind: 'therapists' });
  // The visit number is part of the query key. Without it the first visit's rows, still cached,
  // would show here at once.
  expect(second.result.current.data).toBeUndefined();
  await waitFor(() => expect(second.result.current.data).toHaveLength(20));
  await act(() => second.result.current.fetchNextPage());
  await waitFor(() => expect(second.result.current.data).toHaveLength(40));

  await service.fail({ path: SEARCH, status: 400 });
  await act(() => second.result.current.refresh());
  // The refresh asks for page 1 alone. When it fails, the 20 rows of the old first page stay, and
  // the second page is gone.
  expect(second.result.current.data).toHaveLength(20);
  // In order: the first visit, the second visit, its next page, and the refresh that failed.
  expect((await asked()).map(({ page }) => page)).toEqual(['1', '1', '2', '1']);
});
