import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { type LanguageCode } from '@/foundation/strings';
import { renderIn } from '@/ui-kit/testing';
import { SearchField } from './SearchField';
import { Slider } from './Slider';

const range = [100, 110] as const;

function Budget() {
  const [value, setValue] = useState<readonly [number, number]>(range);
  return (
    <Slider
      minimum={50}
      maximum={455}
      step={10}
      {...{ value }}
      onChange={setValue}
      label={['least', 'most']}
    />
  );
}

test.each<[LanguageCode, string, string, number[]]>([
  ['en', 'least', 'ArrowLeft', [90, 110]],
  ['ar', 'least', 'ArrowRight', [90, 110]],
  ['ar', 'least', 'ArrowDown', [90, 110]],
  ['en', 'least', 'Home', [50, 110]],
  ['en', 'most', 'End', [100, 455]],
  ['en', 'least', 'End', [110, 110]],
  ['en', 'most', 'PageDown', [100, 100]],
])('in “%s” the handle “%s” goes with %s up to the other one', (language, name, key, expected) => {
  renderIn(language, <Budget />);
  fireEvent.keyDown(screen.getByRole('slider', { name }), { key });
  const handles = screen.getAllByRole('slider');
  expect(handles.map((handle) => Number(handle.getAttribute('aria-valuenow')))).toEqual(expected);
});

test('a search waits for the last letter, and ignores blanks alone', () => {
  jest.useFakeTimers();
  const onSearch = jest.fn();
  renderIn('en', <SearchField placeholder="City" delay={700} onSearch={onSearch} />);
  const type = (value: string) => fireEvent.change(screen.getByLabelText('City'), { target: { value } });
  type('Ab');
  act(() => jest.advanceTimersByTime(600));
  type('Abha ');
  act(() => jest.advanceTimersByTime(700));
  type('  ');
  act(() => jest.advanceTimersByTime(700));
  expect(onSearch.mock.calls).toEqual([['Abha']]);
});
