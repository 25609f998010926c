import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text, TextInput } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { AppList } from './AppList';
import { AppListSelector } from './AppListSelector';
import { AppListV2 } from './AppListV2';
import { drawing } from './list-settings';
import { type AppListProps, type ListHandle } from './list-types';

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
])('%p identifies its rows by their key, or always by their place', (List, kept) => {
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

test('more rows only draw themselves', () => {
  const renderRow = jest.fn(renderItem);
  const data = rows('a', 'b');
  const { rerender } = renderIn('en', <AppList data={data} renderItem={renderRow} />);
  rerender(<AppList data={[...data, ...rows('c')]} renderItem={renderRow} />);
  expect(renderRow.mock.calls.map(([{ item }]) => item.id)).toEqual(['a', 'b', 'c']);
});

test('short lists are drawn whole, long ones bit by bit', () => {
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

describe('in a browser', () => {
  type Watch = { report: IntersectionObserverCallback; margin?: string; rows: Set<Element> };
  let watches: Watch[] = [];
  const original = globalThis.IntersectionObserver;
  beforeEach(() => {
    watches = [];
    globalThis.IntersectionObserver = function (report: Watch['report'], options: IntersectionObserverInit) {
      const watch: Watch = { report, margin: options.rootMargin, rows: new Set() };
      watches.push(watch);
      return {
        observe: (row: Element) => watch.rows.add(row),
        unobserve: (row: Element) => watch.rows.delete(row),
        disconnect: () => watches.splice(watches.indexOf(watch), 1),
      };
    } as unknown as typeof IntersectionObserver;
  });
  afterEach(() => {
    globalThis.IntersectionObserver = original;
  });

  /** A browser may report at once that a row was far away and has come near. */
  const comeNear = ({ report }: Watch, target: Element) => {
    const changes = [false, true].map((isIntersecting) => {
      const entry = { target, isIntersecting, boundingClientRect: { bottom: 0 }, rootBounds: null };
      return entry as unknown as IntersectionObserverEntry;
    });
    act(() => report(changes, {} as IntersectionObserver));
  };
  const many = rows(...Array.from({ length: 150 }, (_, index) => `row ${index}`));

  test('rows are drawn bit by bit, the nearest first, and the far end of a long list not at all', () => {
    jest.useFakeTimers();
    const { rerender } = renderIn('en', <AppList data={many} renderItem={renderItem} />);
    const drawn = () => screen.queryAllByText(/^row/).map(({ textContent }) => textContent);
    const pass = (frames: number) => {
      for (let frame = 0; frame < frames; frame += 1) act(() => void jest.advanceTimersByTime(16));
    };
    const first = drawn().length;
    comeNear(watches[0]!, [...watches[0]!.rows].at(-1)!);
    pass(1);
    expect(drawn().length).toBeLessThan(first + 10);
    expect(screen.getByText('row 149')).toBeTruthy();
    pass(50);
    expect(drawn()).toHaveLength(101);
    rerender(<AppList data={many.slice(100)} renderItem={renderItem} />);
    pass(50);
    expect(drawn()).toHaveLength(50);
    jest.useRealTimers();
  });

  test('the end is reported when it comes near, and again when there are more rows', () => {
    const onEndReached = jest.fn();
    const list = (data: Row[]) => (
      <AppList {...{ data, renderItem, onEndReached }} onEndReachedThreshold={0.2} />
    );
    const { rerender } = renderIn('en', list(rows('a')));
    const reachEnd = () => {
      const watch = watches.find(({ margin }) => margin === '0px 0px 20% 0px')!;
      comeNear(watch, [...watch.rows][0]!);
    };
    reachEnd();
    rerender(list(rows('a', 'b')));
    expect(onEndReached).toHaveBeenCalledTimes(1);
    reachEnd();
    expect(onEndReached).toHaveBeenCalledTimes(2);
  });

  test('a screen can scroll its list', () => {
    const scroll = jest.fn();
    Element.prototype.scroll = scroll;
    const list = createRef<ListHandle>();
    renderIn('en', <AppList ref={list} data={many} renderItem={renderItem} />);
    list.current?.scrollToOffset({ offset: 40, animated: false });
    expect(scroll).toHaveBeenCalledWith({ top: 40, behavior: 'instant' });
  });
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

  test('refreshes once if it is far enough, and not otherwise', () => {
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
