import { fireEvent, screen } from '@testing-library/react';
import { renderIn } from '@/ui-kit/testing';
import { AppShimmerPlaceholder } from './AppShimmerPlaceholder';
import { EmptyComponent, type EmptyComponentProps } from './EmptyComponent';
import { HandledError } from './HandledError';

const mockNavigate = jest.fn();
jest.mock('@/foundation/navigation', () => ({ navigate: (...route: unknown[]) => mockNavigate(...route) }));

test.each<[EmptyComponentProps, string, string | undefined]>([
  [{}, 'Nothing here yet', undefined],
  [{ noText: true, descrption: 'Try later' }, 'Try later', undefined],
  [{ allProgramsEmpty: true }, 'Nothing here yetJoin a program', 'programs-list'],
  [{ allApointmentsEmpty: true, allProgramsEmpty: true }, 'Nothing here yetBook your session', 'main-clinic'],
  [{ allApointmentsEmpty: true, custumAction: <></> }, 'Nothing here yet', undefined],
])('the empty view for %j', (props, text, route) => {
  mockNavigate.mockClear();
  const { container } = renderIn('en', <EmptyComponent {...props} />);
  expect(container.textContent).toBe(text);
  const button = screen.queryByRole('button');
  if (button) fireEvent.click(button);
  expect(mockNavigate.mock.calls).toEqual(route ? [[route]] : []);
});

test('an error under a form is announced, and its words stay while the line closes', () => {
  const { container, rerender } = renderIn('en', <HandledError error="Unknown code" />);
  expect(screen.getByRole('alert').textContent).toBe('Unknown code');
  rerender(<HandledError error="" />);
  expect([screen.queryByRole('alert'), container.textContent]).toEqual([null, 'Unknown code']);
});

test('a placeholder gives way to the content', () => {
  const { container, rerender } = renderIn('ar', <AppShimmerPlaceholder>ready</AppShimmerPlaceholder>);
  expect(container.textContent).toBe('');
  rerender(<AppShimmerPlaceholder visible>ready</AppShimmerPlaceholder>);
  expect(container.textContent).toBe('ready');
});
