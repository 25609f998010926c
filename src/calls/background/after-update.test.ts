import { waitFor } from '@testing-library/react';
import { storage } from '@/foundation/storage';
import { systemCalls } from '@/platform/system-calls';
import { keepCalling } from '.';

jest.mock('@/platform/older-store', () => ({
  olderStore: { getAllKeys: async () => ['myUserId'], get: async () => 'p1', clear: async () => {} },
}));
const mockNote = jest.fn((what: string) => `${storage.getString('myUserId')} ${what}`);
jest.mock('./calls', () => ({
  ring: () => mockNote('is rung'),
  answer: () => mockNote('answers'),
  end: () => mockNote('hangs up'),
}));

test('the first call after an update rings for its patient, and what is done about it counts in turn', async () => {
  const [push, answered, ended] = [
    jest.spyOn(systemCalls, 'onPush'),
    jest.spyOn(systemCalls, 'onAnswered'),
    jest.spyOn(systemCalls, 'onEnded'),
  ];
  jest.spyOn(systemCalls, 'onSettled').mockReturnValue(() => {});
  void keepCalling();
  push.mock.lastCall![0]({ id: 'call', data: {} });
  answered.mock.lastCall![0]('call');
  ended.mock.lastCall![0]('call');
  await waitFor(() => expect(mockNote).toHaveBeenCalledTimes(3));
  expect(mockNote.mock.results.map(({ value }) => value)).toEqual([
    'p1 is rung',
    'p1 answers',
    'p1 hangs up',
  ]);
});
