import { act } from '@testing-library/react';
import { type AuthSession, store } from '@/foundation/store';
import { renderAccessor } from '@/server/testing';
import { useIsAdult, useIsUnder18, useOwnIdentity } from './own-identity';

test('an identity is shown once this device can open it', () => {
  const user = { id: 'p', encrypted: true, nationalId: 'envelope', date_of_birth: 'envelope' };
  const signIn = (session: AuthSession) =>
    act(() => void store.dispatch({ type: 'auth-user', payload: session }));
  const { result } = renderAccessor(useOwnIdentity);
  signIn({ access_token: 't', user });
  expect(result.current).toBeUndefined();
  signIn({
    access_token: 't',
    user: { ...user, nationalId: '1012345678', date_of_birth: '07/03/1995' },
    dataDecryptedLocally: true,
  });
  expect(result.current).toEqual({
    nationalId: '1012345678',
    fullName: '',
    fullNameEn: '',
    date_of_birth: '07/03/1995',
  });
});

test('nobody counts as an adult or a minor while the birth date is sealed', () => {
  const { result } = renderAccessor(() => [useIsUnder18(), useIsAdult()]);
  const signIn = (date_of_birth: string, encrypted = false) =>
    act(
      () =>
        void store.dispatch({
          type: 'auth-user',
          payload: { access_token: 't', user: { id: 'p', encrypted, date_of_birth } },
        }),
    );
  const answers = [
    ['envelope', true],
    [`01/01/${new Date().getFullYear() - 10}`, false],
    ['07/03/1995', false],
    ['', false],
  ] as const;
  expect(
    answers.map(([date, isSealed]) => {
      signIn(date, isSealed);
      return result.current;
    }),
  ).toEqual([
    [undefined, undefined],
    [true, false],
    [false, true],
    [false, true],
  ]);
});
