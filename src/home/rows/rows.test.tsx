import { NavigationContainer } from '@react-navigation/native';
import { screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { readEvent } from '@/server/events/records';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { CoursesHorizontalList } from './CoursesHorizontalList';
import { EventsHorizontalList, startLabel } from './EventsHorizontalList';
import { HomeBanner } from './HomeBanner';
import { ProgramsHorizontalList } from './ProgramsHorizontalList';

const service = signedInService();

const lists = [
  ['programs', 'v2.0/api/programs', ProgramsHorizontalList],
  ['courses', 'v2.0/api/courses', CoursesHorizontalList],
  ['support groups', 'api/events', EventsHorizontalList],
] as const;
const open = (List: () => React.ReactNode) =>
  renderIn(
    'en',
    <NavigationContainer>
      <List />
    </NavigationContainer>,
  );
const answered = () => waitFor(() => expect(queryClient.isFetching()).toBe(0));
const entry = (_id: number) => ({ _id: `${_id}`, name: `Title ${_id}`, title: `Title ${_id}` });
const page = (length: number) => ({ data: Array.from({ length }, (_, at) => entry(at)), page: 1 });

describe.each(lists)('the row of %s', (_name, path, List) => {
  test.each([
    ['five', 5, false],
    ['six', 5, true],
  ])('of %s shows five, and the way to all only where there are more', async (_count, shown, hasMore) => {
    await service.fail({ path, status: 200, body: page(hasMore ? 6 : 5) });
    open(List);
    await waitFor(() => expect(screen.getAllByText(/^Title/)).toHaveLength(shown));
    expect(Boolean(screen.queryByRole('button', { name: /^See all: / }))).toBe(hasMore);
  });

  test.each([
    ['is empty', 200, page(0)],
    ['failed', 400, {}],
  ])('leaves no title when it %s', async (_state, status, body) => {
    await service.fail({ path, status, body, times: 9 });
    open(List);
    await answered();
    expect(screen.queryByRole('heading')).toBeNull();
  });
});

test.each([
  ['en', '14:30', '05 Jan 2027 | 02:30 PM'],
  ['ar', '12:00', '05 يناير 2027 | 12:00 م'],
  ['ar', '', '05 يناير 2027'],
] as const)('a support group begins, in %s, at "%s"', (language, startTime, label) => {
  strings.setLanguage(language);
  const event = readEvent({ eventDate: { startDate: '2027-01-05' }, eventTime: { startTime } });
  expect(startLabel(event, language === 'ar')).toBe(label);
});

test.each([
  ['https://example.com/a', true],
  ['javascript:alert(1)', false],
])('an article at %s is offered: %s', async (link, isOffered) => {
  const article = { title: 'When sadness stays', button: 'Read', link };
  await service.fail({ path: 'v2.0/api/home-article', status: 200, body: [article] });
  open(HomeBanner);
  await waitFor(() => expect(queryClient.getQueryData(['home-article'])).toBeDefined());
  await answered();
  expect(Boolean(screen.queryByText('When sadness stays'))).toBe(isOffered);
});
