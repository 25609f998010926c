import { act, screen } from '@testing-library/react';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { signedInService } from '@/server/testing';
import { openScreen, openScreens, press } from '@/shell/testing';
import GroupMentoringSection from '../home/GroupMentoringSection';

const service = signedInService();
afterEach(() => act(() => void store.dispatch(setNoLoginUser(false))));

const asked = async () =>
  (await service.requests('api/events')).map(({ query }) => [query.eventType, query.isSubscribed]);

test('events begin with the tab that was asked for; a list that can’t be read says so', async () => {
  await service.fail({ path: 'api/events', status: 403, times: 1 });
  await openScreen('events', { tabName: 'upcoming-events' });
  expect(screen.getByRole('tab', { selected: true }).getAttribute('aria-label')).toBe('Upcoming');
  await press('Try again');
  await screen.findByText('Five habits for quieter sleep');
  expect(await asked()).toEqual([
    ['live', undefined],
    ['live', undefined],
  ]);
});

test.each([
  ['a patient', false, 2],
  ['a guest', true, 0],
])('support groups on the home of %s', async (_who, isGuest, tabs) => {
  store.dispatch(setNoLoginUser(isGuest));
  openScreens({ home: () => <GroupMentoringSection bottomRoom={0} sayOffline={() => {}} /> });
  await screen.findAllByText('Calmer together');
  expect(await asked()).toEqual([['groupMonitoring', undefined]]);
  expect(screen.queryAllByRole('tab')).toHaveLength(tabs);
});
