import { Dimensions, Platform, Share } from 'react-native';
import { share, type Shareable } from '.';
import * as phone from './give.native';

let mockIsIos: boolean;
const mockGiveFile = jest.fn(async (..._given: unknown[]) => {});
const mockCopy = jest.fn(async (_text: string) => true);
const mockSave = jest.fn(async () => 'saved');

jest.mock('../device', () => ({
  get isIos() {
    return mockIsIos;
  },
}));
jest.mock('../clipboard', () => ({ setText: (text: string) => mockCopy(text) }));
jest.mock('../files', () => ({
  keepFile: () => mockSave(),
  toFormPart: async () => new File(['x'], 'card.png'),
}));
jest.mock('expo-sharing', () => ({ shareAsync: (...given: unknown[]) => mockGiveFile(...given) }));

const give = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });

const words: Shareable = { title: 'Halvio', text: 'Come along', link: 'https://example.com/ar/tests/gad' };
const card = { uri: 'file:///cache/card.png', name: 'card.png', mimeType: 'image/png' };
const all = 'Come along\nhttps://example.com/ar/tests/gad';

beforeEach(() => (mockIsIos = true));

describe('in a browser', () => {
  const offer = (answer?: () => Promise<void>, canShare = true) =>
    Object.assign(navigator, { canShare: answer && (() => canShare), share: answer });
  const refusal = (name: string) => () => Promise.reject(new DOMException('', name));

  test.each([
    ['shares', words, () => Promise.resolve(), true, [true, false, false]],
    ['shares and the patient closes it', words, refusal('AbortError'), true, [false, false, false]],
    ['lets the tap run out', words, refusal('NotAllowedError'), true, [false, true, false]],
    ['shares no files', { ...words, file: card }, () => Promise.resolve(), false, [false, true, true]],
    ['shares nothing', { file: card }, undefined, false, [false, false, true]],
  ])('that %s', async (_case, content, answer, canShare, [shared, copied, saved]) => {
    offer(answer, canShare);
    expect(await share(content)).toEqual({ shared, copied, saved });
    expect(mockCopy.mock.calls).toEqual(copied ? [[all]] : []);
    expect(mockSave).toHaveBeenCalledTimes(saved ? 1 : 0);
  });

  test('that neither shares nor copies', async () => {
    offer();
    mockCopy.mockResolvedValueOnce(false);
    await expect(share(words)).rejects.toThrow();
  });
});

test('an iPhone takes words and picture together, and closing its sheet isn’t a failure', async () => {
  await phone.give({ ...words, file: card });
  await phone.give({ link: words.link });
  expect(give.mock.calls.map(([items]) => items)).toEqual([
    { message: all, url: card.uri },
    { message: undefined, url: words.link },
  ]);
  give.mockResolvedValueOnce({ action: 'dismissedAction' });
  expect((await phone.give(words)).shared).toBe(false);
});

test('an iPhone that is folded open gets the picture alone, or only the clipboard', async () => {
  const isIphone = jest.replaceProperty(Platform as { OS: string }, 'OS', 'ios');
  const unfolded = jest.spyOn(Dimensions, 'get').mockReturnValue({ ...Dimensions.get('window'), width: 800 });
  expect(await phone.give({ ...words, file: card })).toEqual({ shared: true, copied: true, saved: false });
  expect(await phone.give(words)).toEqual({ shared: false, copied: true, saved: false });
  expect(mockGiveFile).toHaveBeenCalledTimes(1);
  expect(give).not.toHaveBeenCalled();
  isIphone.restore();
  unfolded.mockRestore();
});

test('Android gets the picture, and the words go to the clipboard', async () => {
  mockIsIos = false;
  expect(await phone.give({ ...words, file: card })).toEqual({ shared: true, copied: true, saved: false });
  expect(mockCopy).toHaveBeenCalledWith(all);
  expect(mockGiveFile).toHaveBeenCalledWith(card.uri, { mimeType: 'image/png', dialogTitle: 'Halvio' });
  expect(await phone.give(words)).toEqual({ shared: true, copied: false, saved: false });
  expect(give).toHaveBeenCalledWith({ title: 'Halvio', message: all }, expect.anything());
});
