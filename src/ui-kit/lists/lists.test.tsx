import { act, fireEvent, screen } from '@testing-library/react';
import { Text, TextInput } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { AppList } from './AppList';
import { AppListSelector } from './AppListSelector';
import { AppListV2 } from './AppListV2';
import { drawing } from './list-settings';
import { type AppListProps } from './list-types';
import { nextSpan, RowHeights } from './row-span';

type Row = { id: string };
const rows = (...ids: string[]): Row[] => ids.map((id) => ({ id }));
const renderItem = ({ item }: { item: Row }) => <Text>{item.id}</Text>;

test.each<[string, Partial<AppListProps<Row>>, string]>([
  ['nothing loaded yet', {}, ''],
  ['an empty reply', { data: [] }, 'No Data'],
  ['an empty reply with a view for it', { data: [], ListNoDataComponent: <Text>None</Text> }, 'None'],
  ['an empty list that loads again', { data: [], loading: true }, ''],
  ['rows', { data: rows('a', 'b'), ListFooterComponent: <Text>end</Text> }, 'abend'],
])('%s shows as it should', (_case, props, text) => {
  expect(renderIn('en', <AppList renderItem={renderItem} {...props} />).container.textContent).toBe(text);
});

test.each([
  [AppList, 'typed for b'],
  [AppListV2, 'typed for a'],
])('%p knows its rows by their key, or always by their place', (List, kept) => {
  const list = (data: Row[]) => (
    <List
      data={data}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <TextInput aria-label={item.id} />}
    />
  );
  const { rerender } = renderIn('en', list(rows('a', 'b')));
  for (const id of ['a', 'b'])
    fireEvent.change(screen.getByLabelText(id), { target: { value: `typed for ${id}` } });
  rerender(list(rows('b', 'a')));
  expect(screen.getByLabelText<HTMLInputElement>('b').value).toBe(kept);
});

test('short lists are drawn whole, long ones by and by', () => {
  const settings = [50, 51, 60, 100, 500].map((count) => drawing(count));
  expect(settings.map(({ windowSize }) => windowSize)).toEqual([21, 12.75, 15, 25, 25]);
  expect(settings.map(({ initialNumToRender }) => initialNumToRender > 500)).toEqual([
    true,
    true,
    true,
    true,
    false,
  ]);
});

test('a long list follows the scrolling a few rows at a time and jumps when it must', () => {
  const heights = new RowHeights();
  for (let row = 0; row < 20; row++) heights.set(row, 50);
  const follow = (drawn: { first: number; last: number }, top: number) => {
    const view = { top, bottom: top + 800, firstRow: drawn.first * 50 };
    return nextSpan(heights, 500, drawn, view);
  };
  expect(follow({ first: 0, last: 20 }, 0)).toEqual({ first: 0, last: 21, isUrgent: false });
  expect(follow({ first: 0, last: 36 }, 0)).toEqual({ first: 0, last: 36, isUrgent: false });
  expect(follow({ first: 0, last: 36 }, 1500)).toEqual({ first: 9, last: 46, isUrgent: true });
  expect(follow({ first: 0, last: 36 }, 10000)).toMatchObject({ first: 198, last: 217 });
  expect(follow({ first: 400, last: 440 }, 24200)).toMatchObject({ last: 500 });
});

describe('pulling down', () => {
  const onRefresh = jest.fn();
  const pull = (distance: number) => {
    const row = screen.getByText('a');
    fireEvent.mouseDown(row, { clientX: 100, clientY: 100 });
    fireEvent.mouseMove(row, { clientX: 100, clientY: 110 });
    fireEvent.mouseMove(row, { clientX: 100, clientY: 100 + distance });
    fireEvent.mouseUp(row);
  };
  beforeEach(() => {
    jest.useFakeTimers();
    onRefresh.mockClear();
    renderIn('en', <AppList data={rows('a')} {...{ renderItem, onRefresh }} />);
  });
  afterEach(() => act(() => void jest.runAllTimers()));

  test('far enough refreshes once, less does nothing', () => {
    pull(60);
    expect(onRefresh).not.toHaveBeenCalled();
    pull(200);
    expect(onRefresh).toHaveBeenCalledTimes(1);
  });

  test('is also a button', () => {
    fireEvent.click(screen.getByRole('button', { name: 'Refresh' }));
    expect(onRefresh).toHaveBeenCalledTimes(1);
  });

  test('belongs to the top of the list', () => {
    const scroller = screen.getByText('a').parentElement!.parentElement!.parentElement!;
    scroller.scrollTop = 40;
    pull(200);
    expect(onRefresh).not.toHaveBeenCalled();
  });
});

test.each([
  ['the first of several', { multipleChoice: true }, 'Sleep', [{ id: 2, name: 'Sleep' }]],
  [
    'one more',
    { multipleChoice: true, selectedValue: [{ id: 1 }] },
    'Sleep',
    [{ id: 1 }, { id: 2, name: 'Sleep' }],
  ],
  ['one less', { multipleChoice: true, selectedValue: [{ id: 2 }] }, 'Sleep', []],
  ['the chosen one again', { selectedValue: { id: 2 } }, 'Sleep', { id: 2, name: 'Sleep' }],
  ['nothing while disabled', { disabled: true }, 'Sleep', undefined],
])('a tap chooses %s', (_case, props, name, selection) => {
  const onChange = jest.fn();
  const data = [
    { id: 1, name: 'Anxiety' },
    { id: 2, name: 'Sleep' },
  ];
  renderIn('en', <AppListSelector keyLabel="name" keyValue="id" {...{ data, onChange }} {...props} />);
  fireEvent.click(screen.getByText(name));
  expect(onChange.mock.calls).toEqual(selection ? [[selection]] : []);
});
