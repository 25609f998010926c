/*
 * Checks what the context hooks pick out of a provided value: the entry of the current route, one
 * part of the program details, or the defaults when there is no provider.
 */
import { useRoute } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import { type Context, type ReactNode } from 'react';
import {
  EventsContext,
  ProgramDetailsContext,
  useEventsContext,
  useMoodTrackerModalContext,
  useProgramDetailsContext,
} from '.';

jest.mock('@react-navigation/native', () => ({ useRoute: jest.fn() }));

/**
 * Runs a hook under a provider and returns its first result. The contexts come in as
 * `Context<never>`, so one helper takes them all whatever their value types.
 */
function read<Result>(context: Context<never>, value: object, use: () => Result) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <context.Provider value={value as never}>{children}</context.Provider>
  );
  return renderHook(use, { wrapper }).result.current;
}

test('a list reads the entry named like the tab it is shown in', () => {
  const value = { 'upcoming-events': 'live', 'recorded-events': 'recorded' };
  jest.mocked(useRoute).mockReturnValue({ key: 'k', name: 'recorded-events' });
  expect(read(EventsContext as Context<never>, value, useEventsContext)).toBe('recorded');
});

// The callback gets the whole value even with `onlyProgram` set, so `Object.keys` lists both
// queries. Without options the very same object comes back, hence `toBe`.
test('program details give the part asked for, a callback first', () => {
  const value = { programQuery: { data: 'program' }, programSubscriptionQuery: { data: 'joined' } };
  const readDetails = (use: () => unknown) => read(ProgramDetailsContext as Context<never>, value, use);
  expect(readDetails(() => useProgramDetailsContext({ onlyProgram: true }))).toBe('program');
  expect(readDetails(() => useProgramDetailsContext({ onlySubscription: true }))).toBe('joined');
  expect(readDetails(() => useProgramDetailsContext({ onlyProgram: true, callback: Object.keys }))).toEqual(
    Object.keys(value),
  );
  expect(readDetails(() => useProgramDetailsContext())).toBe(value);
});

// No wrapper is given here, so the hook has to answer without a provider.
test('outside its sheet the mood tracker is on its first page, not in front', () => {
  expect(renderHook(useMoodTrackerModalContext).result.current).toEqual({
    currentIndex: 0,
    firstScreenIsFocused: false,
    secondScreenIsFocused: false,
    thirdScreenIsFocused: false,
  });
});
