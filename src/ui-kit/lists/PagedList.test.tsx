import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { PagedList, type PagedListProps, type Pages } from './PagedList';

type Person = { _id: string };
const people = (...ids: string[]): Person[] => ids.map((_id) => ({ _id }));

const refetch = jest.fn(async () => {});
const fetchNextPage = jest.fn();
beforeEach(() => [refetch, fetchNextPage].forEach((ask) => ask.mockClear()));

/** An ordinary query; a list in pages says whether there is a next one. */
const query = (state: Partial<Pages<Person>>): Pages<Person> => ({
  data: undefined,
  isError: false,
  isPaused: false,
  isRefetching: false,
  refetch,
  fetchNextPage,
  ...state,
});
const renderItem = ({ item }: { item: Person }) => <Text>{item._id}</Text>;
const texts = (container: HTMLElement) => container.textContent!.replace('Refresh', '');

const data = people('a', 'b');
const lineStyle = { padding: 16 };
const problem = { title: 'No sessions', hint: 'Call us.' };
test.each<[string, Partial<Pages<Person>>, Partial<PagedListProps<Person>>, string]>([
  ['is still to come', {}, { placeholder: <Text>cards</Text> }, 'cards'],
  [
    'failed',
    { isError: true },
    {},
    'We couldn’t load the listIt isn’t you. Please try again in a moment.Try again',
  ],
  ['failed, in own words', { isError: true }, { problem }, 'No sessionsCall us.Try again'],
  [
    'waits for a connection',
    { isPaused: true },
    { problem },
    'You are offlineCheck your connection. We will be right here when you are back.',
  ],
  ['is empty', { data: [] }, {}, 'Nothing here yet'],
  ['is empty, in own words', { data: [] }, { empty: <Text>No sessions</Text> }, 'No sessions'],
  [
    'was empty and can’t be read now',
    { data: [], isError: true },
    { problem },
    'No sessionsCall us.Try again',
  ],
  ['came whole', { data }, {}, 'ab'],
  ['came whole and couldn’t be read again', { data, isError: true }, {}, 'ab'],
  ['has more pages', { data, hasNextPage: true }, {}, 'ab'],
  ['has no more pages', { data, hasNextPage: false }, {}, 'abThat is the end of the list'],
  [
    'has no more pages, with an end of its own',
    { data, hasNextPage: false },
    { footer: <Text>c</Text> },
    'abc',
  ],
])('a list that %s says so', (_state, state, props, shown) => {
  const list = <PagedList pages={query(state)} renderItem={renderItem} {...props} />;
  expect(texts(renderIn('en', list).container)).toBe(shown);
});

test('whatever failed can be asked for again: the list, or only its next page', () => {
  const show = (state: Partial<Pages<Person>>) => (
    <PagedList pages={query(state)} renderItem={renderItem} footer={null} />
  );
  const { rerender } = renderIn('en', show({ isError: true }));
  fireEvent.click(screen.getByText('Try again'));
  expect([refetch, fetchNextPage].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  rerender(show({ data, hasNextPage: true, isError: true, isFetchNextPageError: true }));
  fireEvent.click(screen.getByText('Try again'));
  expect([refetch, fetchNextPage].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test('a new page only draws its own rows', () => {
  const renderRow = jest.fn(renderItem);
  const show = (rows: Person[]) => (
    <PagedList
      pages={query({ data: rows, hasNextPage: true })}
      renderItem={renderRow}
      lineStyle={lineStyle}
    />
  );
  const { rerender } = renderIn('en', show(data));
  rerender(show([...data, ...people('c')]));
  expect(renderRow.mock.calls.map(([{ item }]) => item._id)).toEqual(['a', 'b', 'c']);
});

function Folded({ item }: { item: Person }) {
  const [isOpen, setIsOpen] = useState(false);
  return <Text onPress={() => setIsOpen(true)}>{isOpen ? `${item._id} open` : item._id}</Text>;
}

test('a row that was unfolded stays open when others come before it', () => {
  const show = (...ids: string[]) => (
    <PagedList pages={query({ data: people(...ids) })} renderItem={({ item }) => <Folded item={item} />} />
  );
  const { rerender, container } = renderIn('en', show('a', 'b'));
  fireEvent.click(screen.getByText('b'));
  // The same record can come on two pages.
  rerender(show('new', 'a', 'b', 'a'));
  expect(texts(container)).toBe('newab opena');
});

test.each([
  ['ar', 'row-reverse'],
  ['en', 'row'],
] as const)('cards stand two by two in a wide window, where reading begins: %s', (language, direction) => {
  const width = window.innerWidth;
  const resize = (to: number) =>
    act(() => {
      Object.assign(window, { innerWidth: to });
      Object.defineProperty(document.documentElement, 'clientWidth', { value: to, configurable: true });
      window.dispatchEvent(new Event('resize'));
    });
  resize(829);
  const pages = query({ data: people('a', 'b', 'c') });
  const renderAbove = (index: number) => (index === 2 ? <Text>help</Text> : null);
  const { container } = renderIn(
    language,
    <PagedList inColumns pages={pages} renderItem={renderItem} renderAbove={renderAbove} />,
  );
  expect(container.textContent).toMatch(/abhelpc$/);
  const lineOf = (id: string) => screen.getByText(id).parentElement!.parentElement!;
  expect(lineOf('a')).toBe(lineOf('b'));
  expect(lineOf('a')).not.toBe(lineOf('c'));
  expect(getComputedStyle(lineOf('a')).flexDirection).toBe(direction);
  resize(828);
  expect(getComputedStyle(lineOf('a')).flexDirection).not.toBe(direction);
  resize(width);
});
