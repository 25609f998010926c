import { render } from '@testing-library/react';
import { type ComponentType, type ReactElement } from 'react';
import * as gaps from './index';

// On this device the two scales differ.
jest.mock('@/foundation/sizing', () => ({
  width: (points: number) => points * 2,
  height: (points: number) => points * 3,
}));

function measure(element: ReactElement) {
  const { width, height } = getComputedStyle(render(element).container.firstElementChild!);
  return `${width} ${height}`;
}

test('every named gap has the size and the scale that its name says', () => {
  const named = Object.entries(gaps as unknown as Record<string, ComponentType>).filter(([name]) =>
    /\d$/.test(name),
  );
  const sizes = named.map(([name, Gap]) => [name, measure(<Gap />)]);
  const expected = named.map(([name]) => {
    const [, axis, other, points] = /^Gap([HW])(PerResponsive\w+?)?(\d+)$/.exec(name)!;
    const long = Number(points) * ((axis === 'H') === !other ? 3 : 2);
    return [name, axis === 'H' ? `1px ${long}px` : `${long}px 1px`];
  });
  expect(sizes).toEqual(expected);
  expect(named).toHaveLength(40);
});

test('gaps of any size', () => {
  const { GapH, GapW } = gaps;
  expect(measure(<GapH h={10} />)).toBe('1px 30px');
  expect(measure(<GapH h={10} responsiveToWidth />)).toBe('1px 20px');
  expect(measure(<GapW w={0} />)).toBe('0px 1px');
});
