/*
 * Checks by rendered hooks that drafts are kept apart by name, outlast the hook that wrote them
 * and give way to answers stored elsewhere since. The second test works on one draft throughout,
 * so each step starts from what the last one left.
 */
import { act, renderHook } from '@testing-library/react';
import { setSessionEnding } from '@/server/session/ending';
import { useAnswers } from './use-answers';

test('each person has answers of their own, and all end with the session', () => {
  const son = renderHook(() => useAnswers('son', {}));
  const mother = renderHook(() => useAnswers('mother', {}));
  act(() => son.result.current.note({ sleep: 'often' }));
  act(() => mother.result.current.note({ sleep: 'once' }));
  act(() => {
    // Two answers can come before the next drawing.
    son.result.current.note({ support: ['family'] });
    son.result.current.notePage('7');
  });
  expect(son.result.current).toMatchObject({ answers: { sleep: 'often', support: ['family'] }, page: '7' });
  expect(mother.result.current.answers).toEqual({ sleep: 'once' });
  act(() => setSessionEnding(true));
  expect(son.result.current).toMatchObject({ answers: {}, page: undefined });
  // The flag lives outside the hooks, so it is put back for the next test.
  setSessionEnding(false);
});

test('an answer that was stored since on another device replaces the one that was left here', () => {
  const open = (stored: object) => renderHook(() => useAnswers('forgotten', { ...stored })).result;
  const first = open({ sleep: 'often', support: 'family' });
  act(() => first.current.note({ sleep: 'never', support: 'nobody' }));
  // Sleep was stored as 'often' when it was answered and is 'once' now, so it falls out. Support
  // is still 'family', so 'nobody' stays.
  expect(open({ sleep: 'once', support: 'family' }).current.answers).toEqual({ support: 'nobody' });

  // The reply to a save was lost. What the server has by then is this device's own.
  act(() => {
    // 'never' is what went out from here and stays; 'a friend' is neither the old 'family' nor the
    // sent 'nobody'.
    const answersOver = first.current.send();
    expect(answersOver({ sleep: 'never', support: 'a friend' })).toEqual({ sleep: 'never' });
  });
  act(() => first.current.note({ sleep: 'always' }));
  const arrived = { sleep: 'never', support: 'nobody' };
  expect(open(arrived).current.given()).toMatchObject({ sleep: 'always' });
  // 'always' is neither the old 'often' nor the sent 'never', so the stored one holds. What
  // remains is stored already, and opening drops the draft.
  expect(open({ ...arrived, sleep: 'always' }).current.given()).toEqual({});
});
