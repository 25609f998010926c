import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { envConfig } from '@/foundation/env-config';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { appliedSelection } from '@/foundation/store/slices/consultants-filters';
import { readNamed } from '@/server/consultants';
import { signedInService } from '@/server/testing';
import { inFront, openScreen } from '@/shell/testing';
import { type FilterParams, filterSections } from './filter-sections';

const named = (...ids: string[]) => ids.map((_id) => readNamed({ _id, name: _id }));
const { TypesDoctorID: doctor, TypesSocialWorkerID: socialWorker, selfDevelopmentIds } = envConfig;
const growth = selfDevelopmentIds[0];

const sections = (list: FilterParams) =>
  filterSections(
    {
      languages: named('ar'),
      types: named('psychologist', socialWorker, doctor, 'counsellor'),
      subcategories: named('sleep', growth, 'grief'),
      businessTypes: named('nutrition'),
      subtypes: { options: [{ label: 'x', value: 'x' }], isLoading: false },
      hasPrices: true,
    },
    list,
  );
const rest = ['language', 'gender'];

test.each<[string, FilterParams, string[], string[]]>([
  ['all', {}, ['budget', 'speciality', ...rest, 'typeId'], ['sleep', growth, 'grief']],
  [
    'a clinic',
    { subClinics: 'c', subCategories: ['grief', 'gone', 'sleep'] },
    ['budget', ...rest],
    ['grief', 'sleep'],
  ],
  [
    'a company',
    { companyId: 'c' },
    ['speciality', ...rest, 'typeId', 'businessType'],
    ['sleep', growth, 'grief'],
  ],
  [
    'a promotion',
    { promotion: { _id: 'p', query: { minCost: 1, typeIds: ['t'], subcategories: ['sleep'] } } },
    ['speciality', ...rest],
    ['sleep'],
  ],
  ['growth', { selfDevelopment: true }, ['budget', 'speciality', ...rest, 'typeId'], [growth]],
])('the filters for %s ask nothing that their list has settled', (_what, list, types, feelings) => {
  const found = sections(list);
  expect(found.map(({ type }) => type)).toEqual([...types, 'subTypes', 'subcategory']);
  expect(found.at(-1)!.options.map(({ value }) => value)).toEqual(feelings);
});

test('all who are neither doctors nor social workers are one choice', () => {
  const types = sections({}).find(({ type }) => type === 'typeId')!;
  expect(types.options.map(({ value }) => value)).toEqual([doctor, socialWorker, 'psychologist,counsellor']);
});

const service = signedInService();
const SEARCH = 'v2.0/api/consultants/search';

const isThere = () => screen.findByRole('radio', { name: 'Female' });
const openFilter = async () => {
  await openScreen('consultants-filter-screen');
  await isThere();
};
const showFilter = async () => {
  act(() => navigationRef.navigate('consultants-filter-screen'));
  await isThere();
};
const choose = (name: string) => fireEvent.click(screen.getByRole('radio', { name }));
const applyButton = (name: RegExp) => screen.findByRole<HTMLButtonElement>('button', { name });
const found = (totalCount: number) =>
  service.fail({ path: SEARCH, status: 200, body: { page: 1, pageCount: 1, totalCount, data: [] } });
const goBack = () => act(async () => navigationRef.goBack());
const applied = () => appliedSelection(store.getState())?.gender;

afterEach(() => void store.dispatch({ type: 'clear-selected-items' }));

test.each([
  [0, /^Apply \(\W?0/, true],
  [100, /^Apply \(\W?100/, false],
  [101, /^Apply \(\W?\+100/, false],
])('with %i matches the way on says so', async (count, name, isOff) => {
  await found(count);
  await openFilter();
  choose('Female');
  const button = await applyButton(name);
  expect(button.getAttribute('aria-disabled') === 'true' || button.disabled).toBe(isOff);
});

test('only what was applied counts, until everything is taken back', async () => {
  await openFilter();
  choose('Female');
  fireEvent.click(await applyButton(/^Apply \(/));
  await waitFor(() => expect(inFront()?.name).toBe('new-consultants-screen'));
  expect(applied()).toBe('female');

  await showFilter();
  choose('Male');
  expect(applied()).toBe('female');
  await goBack();
  expect(store.getState().consultantsFilters.selectedItems.gender).toBe('female');

  await showFilter();
  choose('Female');
  await goBack();
  expect(applied()).toBeUndefined();
});

test('another type of consultant has other qualifications', async () => {
  await openFilter();
  act(() => void store.dispatch({ type: 'set-selected-items', itemType: 'subTypes', value: 'x' }));
  choose('Doctor');
  expect(store.getState().consultantsFilters.selectedItems).toMatchObject({ typeId: doctor, subTypes: [] });
});
