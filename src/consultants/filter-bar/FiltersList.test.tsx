import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { type ListChoices, useConsultantSearch } from '../search/use-consultants';
import { envConfig } from '@/foundation/env-config';
import { store } from '@/foundation/store';
import { noSortChoice } from '@/server/consultants';
import { eligibilityKey } from '@/server/insurance';
import { halvioPlusSubscriptionKey } from '@/server/membership';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { type OpenedList } from '@/shared/opened-list';
import { inFront, openScreens } from '@/shell/testing';
import { FiltersList, type FiltersListProps } from './FiltersList';

const service = signedInService();
const named = (...names: string[]) => names.map((name) => ({ _id: name, name }));
const POLICIES = 'v2.0/api/insurance/waseel/cchi';
const ELIGIBILITY = 'v2.0/api/insurance/waseel/eligibility-check';
const MEMBERSHIP = 'api/halvio-plus/usage';

const openers = { showInsuranceConsultantsModal: () => {}, showHalvioPlusConsultantsModal: () => {} };

const answer = (path: string, body: object, status = 200) => service.fail({ path, status, body });
const offer = (...names: string[]) => answer('v2.0/api/sub-categories', named(...names));

/** `check` is the status of the insurer’s answer, 0 if the connection breaks before it. */
type Cover = { policy?: string; check?: number; freeSessions?: number };

async function patientWith({ policy, check = 200, freeSessions = 0 }: Cover = {}) {
  await answer(POLICIES, { page: 1, pageCount: 1, data: policy ? [{ _id: policy }] : [] });
  await answer(ELIGIBILITY, {}, check);
  const subscriptionId = { plan: { sessions: 4 } };
  await answer(MEMBERSHIP, { subscriptionId, freeAppointmentsCount: 4 - freeSessions });
}

/** What has been chosen, one after the other. */
const chosen: Partial<ListChoices>[] = [];
beforeEach(() => void chosen.splice(0));

function Bar({ given = {}, ...props }: { given?: Partial<ListChoices> } & Partial<FiltersListProps>) {
  const { choices, choose } = useConsultantSearch({});
  return (
    <FiltersList
      opened={{}}
      choices={{ ...choices, ...given }}
      choose={(change) => {
        chosen.push(change);
        choose(change);
      }}
      handlePresentModalPress={() => {}}
      {...openers}
      {...props}
    />
  );
}
const show = (props: Parameters<typeof Bar>[0] = {}) => openScreens({ host: () => <Bar {...props} /> });
/** The chips after the filter and sort chips. */
const chips = () => [...document.querySelectorAll('button')].map((chip) => chip.textContent);
const expectChips = (...names: string[]) =>
  waitFor(() => expect(chips()).toEqual(['Filter', 'Sort', ...names]));
const press = (name: string) => fireEvent.click(screen.getByText(name));

const feelings = ['Anxiety', 'Grief', 'Sleep', 'Anger', 'Panic', 'Burnout', 'Marriage'];

test('five feelings and the way to all; one is chosen at a time', async () => {
  await patientWith();
  await offer(...feelings);
  show();
  await expectChips('Anxiety', 'Grief', 'Sleep', 'Anger', 'Panic', 'See all');
  ['Grief', 'Sleep', 'Sleep'].forEach(press);
  expect(chosen.map(({ subcategory }) => subcategory)).toEqual(['Grief', 'Sleep', null]);
});

const growth = envConfig.selfDevelopmentIds[0];

test.each<[string, OpenedList, string[], string[]]>([
  ['self-development', { selfDevelopment: true }, ['Anxiety', growth], [growth]],
  [
    'a promotion',
    { promotion: { _id: 'p', query: { subcategories: ['Marriage'] } } },
    feelings,
    ['Marriage', 'See all'],
  ],
  [
    'a clinic',
    { mainClinics: 'clinic', subCategories: ['Sleep', 'gone', 'Grief'] },
    feelings,
    ['Sleep', 'Grief'],
  ],
])('%s narrows the feelings', async (_what, opened, offered, expected) => {
  await patientWith();
  await offer(...offered);
  show({ opened });
  await expectChips(...expected);
});

test('a company’s list offers types and business types, which exclude each other', async () => {
  await patientWith();
  await offer();
  await answer('v2.0/api/consultant-type', [
    { _id: envConfig.TypesDoctorID, name: 'Doctors' },
    ...named('a', 'b'),
  ]);
  await answer('v2.0/api/consultants/business-types', named('Nutrition'));
  show({ opened: { companyId: 'company' } });
  await expectChips('Doctors', 'Therapists and counsellors', 'Nutrition');
  ['Therapists and counsellors', 'Nutrition'].forEach(press);
  expect(chosen).toMatchObject([
    { typeId: 'a,b', businessType: null },
    { typeId: null, businessType: 'Nutrition' },
  ]);
});

test.each<[string, Cover, object, string]>([
  ['a policy', { policy: 'policy' }, {}, 'Insurance'],
  ['a policy that is refused', { policy: 'policy', check: 400 }, {}, 'Anxiety'],
  ['a list that was opened for a policy', { policy: 'policy' }, { insuranceData: {} }, 'Anxiety'],
  ['free sessions left', { freeSessions: 1 }, {}, 'Plus'],
])('with %s', async (_what, cover, opened, expected) => {
  await patientWith(cover);
  await offer('Anxiety');
  show({ opened });
  await expectChips(expected);
});

test('a policy that couldn’t be checked without a connection keeps its chip', async () => {
  await patientWith({ policy: 'policy', check: 0 });
  await offer('Anxiety');
  show();
  await waitFor(() => expect(queryClient.getQueryState(eligibilityKey('policy'))?.status).toBe('error'));
  await expectChips('Insurance');
});

test('a list that has no sheets for them shows the feelings in place of insurance and Plus', async () => {
  await patientWith({ policy: 'policy', freeSessions: 1 });
  const none = { showInsuranceConsultantsModal: undefined, showHalvioPlusConsultantsModal: undefined };
  await offer('Anxiety');
  show(none);
  await waitFor(async () => expect(await service.requests(ELIGIBILITY)).toHaveLength(1));
  await expectChips('Anxiety');
});

test('a feeling that is chosen stays until it is taken back, also when a membership turns up', async () => {
  await patientWith();
  await offer('Anxiety');
  show();
  await expectChips('Anxiety');
  press('Anxiety');
  const subscriptionId = { plan: { sessions: 4 } };
  const usage = { expired: false, amount: 0, freeAppointmentsCount: 0, subscriptionId };
  await waitFor(() => expect(queryClient.getQueryData(halvioPlusSubscriptionKey())).toBeDefined());
  act(() => void queryClient.setQueryData(halvioPlusSubscriptionKey(), usage));
  await expectChips('Anxiety');
  press('Anxiety');
  await expectChips('Plus');
});

test.each<[string, Partial<ListChoices>]>([
  ['Insurance', { sortBy: { ...noSortChoice, insuranceConsultants: { adult: true } } }],
  ['Plus', { isHalvioPlusConsultants: true }],
  ['Sort', { sortBy: { ...noSortChoice, cost: 'ASC' } }],
])('%s is lit while it is in force, whatever the patient has', async (name, given) => {
  await patientWith({ policy: 'policy', check: 400 });
  show({ given });
  await waitFor(async () => expect(await service.requests(ELIGIBILITY)).toHaveLength(1));
  expect(screen.getByRole('button', { name, pressed: true })).toBeTruthy();
});

test('the filter chip counts kinds of filters and opens them all with what the list is about', async () => {
  await patientWith();
  await offer();
  show({ opened: { mainClinics: 'clinic' } });
  await expectChips();
  for (const value of ['a', 'b']) {
    store.dispatch({ type: 'set-selected-items', itemType: 'subcategory', value });
  }
  store.dispatch({ type: 'set-selected-items', itemType: 'budget', value: [50, 100] });
  expect(await screen.findByText('2')).toBeTruthy();
  press('Filter');
  expect(inFront()).toMatchObject({
    name: 'consultants-filter-screen',
    params: { AllowBack: true, mainClinics: 'clinic' },
  });
  act(() => void store.dispatch({ type: 'clear-selected-items' }));
});
