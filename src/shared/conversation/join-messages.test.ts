import { readMessage, type StoredMessage } from '@/server/chat';
import { type Card, joinMessages, joinStored, keysOfMessage, type Send } from './join-messages';
import { makeRowFormatter } from './format-messages';

const ME = 'me';

/** A message with the key "k3" of the moment 3. */
const at = (moment: number, more: object = {}) =>
  readMessage({ type: 'text', from: 'them', timestamp: moment, ...more }, `k${moment}`);
const liveOf = (...messages: ReturnType<typeof at>[]) => new Map(messages.map((one) => [one.key, one]));

const sendOf = (timestamp: number, state: Send['state']): Send => ({
  rowKey: `own-${timestamp}`,
  chatId: 'c',
  message: { type: 'text', from: ME, timestamp },
  state,
});
const card = (rowKey: string, after: string): Card => ({
  rowKey,
  after,
  message: { type: rowKey, from: '', timestamp: 0 },
});

type Given = {
  history?: ReturnType<typeof at>[];
  live?: ReturnType<typeof at>[];
  sends?: Send[];
  cards?: Card[];
};

function join({ history, live = [], sends = [], cards = [] }: Given) {
  const stored = joinStored({ history, live: liveOf(...live) });
  return joinMessages({ stored, sends, cards, userId: ME });
}

test.each<[string, Given, string[]]>([
  [
    'new messages come to the front',
    { history: [at(2), at(1)], live: [at(4), at(3)] },
    ['k4', 'k3', 'k2', 'k1'],
  ],
  ['one that both know stands once', { history: [at(2), at(1)], live: [at(2)] }, ['k2', 'k1']],
  ['a change before the loaded part is no news', { history: [at(5), at(4)], live: [at(2)] }, ['k5', 'k4']],
  ['news show before the history has come', { live: [at(5)] }, ['k5']],
  [
    'two people may write in the same millisecond',
    { history: [readMessage({ timestamp: 1 }, 'b'), readMessage({ timestamp: 1 }, 'a')] },
    ['b', 'a'],
  ],
  [
    'a message that a slow server has stored twice stands once, where it came first',
    {
      history: [at(3), readMessage({ type: 'text', timestamp: 1, from: ME }, 'k2'), at(1, { from: ME })],
      live: [readMessage({ type: 'text', timestamp: 3, from: 'them' }, 'k4')],
    },
    ['k3', 'own-1'],
  ],
  [
    'two notices of one millisecond keep apart',
    {
      history: ['b', 'a'].map((key) =>
        readMessage({ type: 'perscription', timestamp: 1, from: 'them' }, key),
      ),
    },
    ['b', 'a'],
  ],
  [
    'what is on its way stands last, whatever comes meanwhile',
    { history: [at(9)], sends: [sendOf(3, 'sending'), sendOf(4, 'sent')] },
    ['own-4', 'own-3', 'k9'],
  ],
  [
    'what has failed stays where it was written',
    { history: [at(9), at(2)], sends: [sendOf(3, 'failed')] },
    ['k9', 'own-3', 'k2'],
  ],
  [
    'what has arrived is no longer on its way, also after a failure',
    { history: [at(3, { from: ME })], sends: [sendOf(3, 'failed')] },
    ['own-3'],
  ],
  [
    'cards keep their place',
    { history: [at(2), at(1)], live: [at(3)], cards: [card('plan', 'k2'), card('study', '')] },
    ['k3', 'plan', 'k2', 'k1', 'study'],
  ],
  [
    'an empty chat has its cards',
    { history: [], cards: [card('plan', ''), card('study', '')] },
    ['plan', 'study'],
  ],
])('%s', (_name, given, expected) => expect(join(given).map(({ rowKey }) => rowKey)).toEqual(expected));

test('a late copy doesn’t undo a mark', () => {
  const marks = [{ seen: true }, { deleted: true }] as const;
  for (const [history, live] of [marks, marks.toReversed()] as const) {
    const [row] = join({ history: [at(1, history)], live: [at(1, live)] });
    expect(row!.message).toMatchObject({ seen: true, deleted: true });
  }
});

test('a message is deleted with all its records, and shows until all of them are deleted', () => {
  const records = ['k1', 'k2'].map((key) => readMessage({ type: 'text', timestamp: 1, from: ME }, key));
  expect(keysOfMessage('k1', [...records, at(3)])).toEqual(['k1', 'k2']);
  expect(keysOfMessage('k9', records)).toEqual(['k9']);
  const [first, second] = records as [StoredMessage, StoredMessage];
  const isDeleted = (...history: StoredMessage[]) => join({ history })[0]!.message.deleted;
  expect(isDeleted(second, { ...first, deleted: true })).toBe(false);
  expect(isDeleted({ ...second, deleted: true }, { ...first, deleted: true })).toBe(true);
});

test('only what has changed is made again', () => {
  const format = makeRowFormatter();
  const open = jest.fn((text: unknown) => `${String(text)} opened`);
  const reader = { userId: ME, isArabic: true, today: '', open };
  const show = (given: Given) => format(join(given), reader);

  const before = show({ history: [at(2, { message: 'b' }), at(1, { message: 'a' })] });
  const after = show({
    history: [at(3, { message: 'c' }), at(2, { message: 'b' }), at(1, { message: 'a', seen: true })],
  });
  expect(after[1]).toBe(before[0]);
  expect(after[2]).not.toBe(before[1]);
  expect(after.map(({ message }) => message)).toEqual(['c opened', 'b opened', 'a opened']);
  expect(
    show({
      history: [at(3, { message: 'c' }), at(2, { message: 'b' }), at(1, { message: 'a', seen: true })],
    }),
  ).toBe(after);

  const withoutKey = format(join({ history: [at(1, { message: 'a' })] }), {
    ...reader,
    open: () => undefined,
  });
  expect(withoutKey[0]!.message).toBeUndefined();
});
