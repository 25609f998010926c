import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { renderIn } from '@/ui-kit/testing';
import { Wheel } from './Wheel';

const letters = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'];
const wheel = () => screen.getByRole('listbox', { name: 'Letter' });
const chosen = () => wheel().querySelector('[aria-selected="true"]')?.textContent;
const turn = (...keys: string[]) => {
  keys.forEach((key) => fireEvent.keyDown(wheel(), { key }));
  return chosen();
};

function Host({
  isAllowed = () => true,
  isLocked = false,
}: {
  isAllowed?: (row: number) => boolean;
  isLocked?: boolean;
}) {
  const [index, setIndex] = useState(2);
  return (
    <Wheel
      label="Letter"
      items={letters}
      count={7}
      index={index}
      onChoose={(row) => setIndex(isAllowed(row) ? row : 4)}
      isLocked={isLocked}
    />
  );
}

test('turns by keys, clicks and the mouse wheel, and ends with its last row', () => {
  renderIn('en', <Host />);
  expect(chosen()).toBe('c');
  expect(turn('ArrowDown', 'ArrowDown', 'ArrowUp')).toBe('d');
  expect(turn('PageDown')).toBe('g');
  expect(turn('Home', 'ArrowUp')).toBe('a');
  fireEvent.click(screen.getByText('e'));
  expect(chosen()).toBe('e');
  fireEvent.wheel(wheel(), { deltaY: 100 });
  expect(chosen()).toBe('f');
});

test('stops where its owner holds it, and doesn’t move while it is locked', () => {
  const { unmount } = renderIn('en', <Host isAllowed={(row) => row > 3} />);
  expect(turn('ArrowUp')).toBe('e');
  expect(turn('ArrowDown')).toBe('f');
  unmount();
  renderIn('en', <Host isLocked />);
  expect(turn('ArrowDown', 'End')).toBe('c');
});
