import { fireEvent, screen } from '@testing-library/react';
import { type SortChoice } from '@/server/consultants';
import { recorder } from '@/platform/sinks';
import { renderIn } from '@/ui-kit/testing';
import { SortModal } from './SortModal';

const insuranceConsultants = { cchi: 'policy', adult: true };
const byRate: SortChoice = { cost: null, rate: 'DESC', favCount: null, insuranceConsultants };

test.each<[string, string[], Partial<SortChoice>, string]>([
  ['nothing', [], { cost: null, rate: 'DESC' }, 'highestFees'],
  ['an order', ['Lowest first'], { cost: 'ASC', rate: null }, 'lowestFees'],
  ['the other one after it', ['Lowest first', 'Highest first'], { cost: 'DESC', rate: null }, 'highestFees'],
  ['the same one again', ['Lowest first', 'Lowest first'], { cost: null, rate: null }, 'highestFees'],
])('confirming after choosing %s', (_what, taps, order, type) => {
  recorder.clear();
  const setSortBy = jest.fn();
  const onClose = jest.fn();
  renderIn('en', <SortModal state={{ show: true, onClose }} sortBy={byRate} setSortBy={setSortBy} />);
  taps.forEach((label) => fireEvent.click(screen.getByLabelText(label)));
  expect(setSortBy).not.toHaveBeenCalled();

  fireEvent.click(screen.getByLabelText('Show results'));
  expect(setSortBy).toHaveBeenCalledWith({ ...byRate, ...order });
  expect(onClose).toHaveBeenCalled();
  expect(recorder.calls[0]!.arguments).toEqual(['consultantFilter', { type }]);
});

test('doctors and therapists each keep the choice that wasn’t applied', () => {
  const sheet = (isDoctors: boolean) => (
    <SortModal state={{ show: true, onClose: () => {} }} isDoctors={isDoctors} setSortBy={() => {}} />
  );
  const isLowest = () => screen.getByLabelText('Lowest first').getAttribute('aria-checked');
  const { rerender } = renderIn('en', sheet(true));
  fireEvent.click(screen.getByLabelText('Lowest first'));
  rerender(sheet(false));
  expect(isLowest()).toBe('false');
  rerender(sheet(true));
  expect(isLowest()).toBe('true');
});
