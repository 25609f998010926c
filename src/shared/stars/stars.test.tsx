import { fireEvent, screen } from '@testing-library/react';
import { renderIn } from '@/ui-kit/testing';
import { StarsComponent } from './StarsComponent';

test('a star says what it stands for and is chosen by its number', () => {
  const setIndex = jest.fn();
  renderIn('en', <StarsComponent label="How was it?" index={5} setIndex={setIndex} />);
  expect(screen.getByRole('radio', { checked: true })).toBe(screen.getByRole('radio', { name: 'Excellent' }));
  fireEvent.click(screen.getByRole('radio', { name: 'Okay' }));
  expect(setIndex.mock.calls).toEqual([[2]]);
});
