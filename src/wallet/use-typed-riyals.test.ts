import { act, renderHook } from '@testing-library/react';
import { useState } from 'react';
import { useTypedRiyals } from './use-typed-riyals';

const BACK = '<';

/** What is in an amount field after each key, as the field shows it. */
function type(keys: string[]) {
  const { result } = renderHook(() => {
    const [amount, setAmount] = useState('');
    return { amount, setAmount, ...useTypedRiyals(amount) };
  });
  for (const key of keys) {
    const { amount, setAmount, read } = result.current;
    const next = read(key === BACK ? amount.slice(0, -1) : amount + key);
    if (next !== undefined) act(() => setAmount(next));
  }
  return result.current.amount;
}

test.each([
  ['12.5', '12'],
  ['١٢٫٥٠', '12'],
  ['12,5', '12'],
  ['12.5<50', '150'],
  ['1,000', '1000'],
  ['.50', '50'],
  ['007', '7'],
])('typing %s leaves %s', (keys, amount) => {
  expect(type([...keys])).toBe(amount);
});

test('after a fraction is pasted into the empty field, digits can be typed', () => {
  expect(type(['12.5', '7', '0'])).toBe('70');
});

test.each([
  ['٢٥٠', '250'],
  ['١،٥٠٠', '1500'],
  ['', ''],
  ['12.5', undefined],
  ['12,5', undefined],
])('%j pasted is read as %j', (text, amount) => {
  const { result } = renderHook(() => useTypedRiyals('7'));
  expect(result.current.read(text)).toBe(amount);
});
