import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { envConfig } from '@/foundation/env-config';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { noSortChoice, readNamed } from '@/server/consultants';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { FiltersList, type FiltersListProps } from './FiltersList';

const service = signedInService();
const named = (...names: string[]) => names.map((name) => readNamed({ _id: name, name }));
const feelings = named('Anxiety', 'Grief', 'Sleep', 'Anger', 'Panic', 'Burnout', 'Marriage');
const POLICIES = 'v2.0/api/insurance/waseel/cchi';
const ELIGIBILITY = 'v2.0/api/insurance/waseel/eligibility-check';
const MEMBERSHIP = 'api/halvio-plus/usage';

const openers = { showInsuranceConsultantsModal: () => {}, showHalvioPlusConsultantsModal: () => {} };

const answer = (path: string, body: object, status = 200) => service.fail({ path, status, body });

type Cover = { policy?: string; isRefused?: boolean; freeSessions?: number };

async function patientWith({ policy, isRefused, freeSessions = 0 }: Cover = {}) {
  await answer(POLICIES, { page: 1, pageCount: 1, data: policy ? [{ _id: policy }] : [] });
  await answer(ELIGIBILITY, {}, isRefused ? 400 : 200);
  const subscriptionId = { plan: { sessions: 4 } };
  await answer(MEMBERSHIP, { subscriptionId, freeAppointmentsCount: 4 - freeSessions });
}

function show(props: Partial<FiltersListProps> = {}) {
  renderIn('en', <FiltersList data={feelings} handlePresentModalPress={() => {}} {...openers} {...props} />);
}
/** The chips after the filter and sort chips. */
const chips = () => [...document.querySelectorAll('button')].map((chip) => chip.textContent);
const expectChips = (...names: string[]) =>
  waitFor(() => expect(chips()).toEqual(['Filter', 'Sort', ...names]));
const press = (name: string) => fireEvent.click(screen.getByText(name));

test('five feelings and the way to all; one is chosen at a time', async () => {
  await patientWith();
  const setSubcategory = jest.fn();
  show({ setSubcategory });
  await expectChips('Anxiety', 'Grief', 'Sleep', 'Anger', 'Panic', 'See all');
  ['Grief', 'Sleep', 'Sleep'].forEach(press);
  expect(setSubcategory.mock.calls).toEqual([['Grief'], ['Sleep'], [null]]);
});

test.each<[string, Partial<FiltersListProps>, string[]]>([
  [
    'self-development',
    {
      data: [...named('Anxiety'), readNamed({ _id: envConfig.selfDevelopmentIds[0], name: 'Focus' })],
      selfDevelopment: true,
    },
    ['Focus'],
  ],
  [
    'a promotion',
    { promotion: { _id: 'p', query: { subcategories: ['Marriage'] } } },
    ['Marriage', 'See all'],
  ],
])('%s narrows the feelings', async (_what, props, expected) => {
  await patientWith();
  show(props);
  await expectChips(...expected);
});

test('a company’s list offers types and business types, which exclude each other', async () => {
  await patientWith();
  const setTypeId = jest.fn();
  const setbusinessType = jest.fn();
  const TypeIdData = [{ label: 'Doctors', value: 'a,b' }];
  const opened = { companyId: 'company' };
  show({ opened, data: [], TypeIdData, BusinessTypesData: named('Nutrition'), setTypeId, setbusinessType });
  await expectChips('Doctors', 'Nutrition');
  ['Doctors', 'Nutrition'].forEach(press);
  expect(setTypeId.mock.calls).toEqual([['a,b'], [null]]);
  expect(setbusinessType.mock.calls).toEqual([[null], ['Nutrition']]);
});

test.each<[string, Cover, object, string]>([
  ['a policy', { policy: 'policy' }, {}, 'Insurance'],
  ['a policy that is refused', { policy: 'policy', isRefused: true }, {}, 'Anxiety'],
  ['a list that was opened for a policy', { policy: 'policy' }, { insuranceData: {} }, 'Anxiety'],
  ['free sessions left', { freeSessions: 1 }, {}, 'Plus'],
])('with %s', async (_what, cover, opened, expected) => {
  await patientWith(cover);
  show({ data: named('Anxiety'), opened });
  await expectChips(expected);
});

test('a list that has no sheets for them shows the feelings in place of insurance and Plus', async () => {
  await patientWith({ policy: 'policy', freeSessions: 1 });
  const none = { showInsuranceConsultantsModal: undefined, showHalvioPlusConsultantsModal: undefined };
  show({ data: named('Anxiety'), ...none });
  await waitFor(async () => expect(await service.requests(ELIGIBILITY)).toHaveLength(1));
  await expectChips('Anxiety');
});

test('a feeling that is chosen stays until it is taken back, also when a membership turns up', async () => {
  await patientWith();
  const setSubcategory = jest.fn();
  show({ data: named('Anxiety'), setSubcategory });
  await expectChips('Anxiety');
  press('Anxiety');
  const subscriptionId = { plan: { sessions: 4 } };
  const usage = { expired: false, amount: 0, freeAppointmentsCount: 0, subscriptionId };
  await waitFor(() => expect(queryClient.getQueryData(halvioPlusSubscriptionKey())).toBeDefined());
  act(() => void queryClient.setQueryData(halvioPlusSubscriptionKey(), usage));
  await expectChips('Anxiety');
  press('Anxiety');
  expect(setSubcategory).toHaveBeenLastCalledWith(null);
  await expectChips('Plus');
});

test.each<[string, Partial<FiltersListProps>]>([
  ['Insurance', { sortBy: { ...noSortChoice, insuranceConsultants: { adult: true } } }],
  ['Plus', { isHalvioPlusConsultants: true }],
  ['Sort', { sortBy: { ...noSortChoice, cost: 'ASC' } }],
])('%s is lit while it is in force, whatever the patient has', async (name, props) => {
  await patientWith({ policy: 'policy', isRefused: true });
  show(props);
  await waitFor(async () => expect(await service.requests(ELIGIBILITY)).toHaveLength(1));
  expect(screen.getByRole('button', { name, pressed: true })).toBeTruthy();
});

test('the filter chip counts kinds of filters and opens them all with what the list is about', async () => {
  const opened: unknown[] = [];
  navigationRef.current = {
    isReady: () => true,
    navigate: (...route: unknown[]) => opened.push(route),
  } as unknown as typeof navigationRef.current;
  for (const value of ['a', 'b']) {
    store.dispatch({ type: 'set-selected-items', itemType: 'subcategory', value });
  }
  store.dispatch({ type: 'set-selected-items', itemType: 'budget', value: [50, 100] });
  show({ AllowBack: true, opened: { mainClinics: 'clinic' } });
  expect(screen.getByText('2')).toBeTruthy();
  press('Filter');
  expect(opened).toEqual([
    ['consultants-filter-screen', expect.objectContaining({ AllowBack: true, mainClinics: 'clinic' })],
  ]);
  act(() => void store.dispatch({ type: 'clear-selected-items' }));
});
