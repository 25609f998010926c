import { act, renderHook } from '@testing-library/react';
import { store } from '@/foundation/store';
import { draftOf, noteAnswers, notePage } from './drafts';
import { useNextStep } from './use-next-step';

const signIn = (id: string) =>
  store.dispatch({ type: 'auth-user', payload: { access_token: '', user: { id } } });

test('each person has answers of their own, and nobody’s outlive the session', () => {
  signIn('a');
  noteAnswers('son', { sleep: 'often' });
  notePage('son', '7');
  noteAnswers('mother', { sleep: 'once' });
  noteAnswers('son', { support: ['family'] });
  expect(draftOf('son')).toEqual({ answers: { sleep: 'often', support: ['family'] }, page: '7' });
  expect(draftOf('mother').answers).toEqual({ sleep: 'once' });
  store.dispatch({ type: 'auth-reset' });
  signIn('a');
  expect(draftOf('son').answers).toEqual({});
});

test('several taps lead on once, and the last one decides whether', () => {
  jest.useFakeTimers();
  const goOn = jest.fn();
  const { result } = renderHook(() => useNextStep(goOn));
  const tap = (leads: boolean) => {
    act(() => (leads ? result.current.plan() : result.current.cancel()));
    act(() => jest.advanceTimersByTime(300));
  };
  [true, true, true, false].forEach(tap);
  act(() => jest.advanceTimersByTime(1000));
  expect(goOn).not.toHaveBeenCalled();
  [true, true].forEach(tap);
  act(() => jest.advanceTimersByTime(1000));
  expect(goOn).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
