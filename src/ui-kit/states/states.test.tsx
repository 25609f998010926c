import { screen } from '@testing-library/react';
import { renderIn } from '@/ui-kit/testing';
import { AppShimmerPlaceholder } from './AppShimmerPlaceholder';
import { EmptyComponent, type EmptyComponentProps } from './EmptyComponent';
import { HandledError } from './HandledError';

const onPress = jest.fn();

test.each<[EmptyComponentProps, string]>([
  [{ onPress }, 'Nothing here yet'],
  [{ noText: true, descrption: 'Try later' }, 'Try later'],
  [{ allProgramsEmpty: true, onPress }, 'Nothing here yetJoin a program'],
  [{ allApointmentsEmpty: true, allProgramsEmpty: true, onPress }, 'Nothing here yetBook your session'],
  [{ allApointmentsEmpty: true, onPress, custumAction: <></> }, 'Nothing here yet'],
])('the empty view for %j', (props, text) => {
  const { container } = renderIn('en', <EmptyComponent {...props} />);
  expect(container.textContent).toBe(text);
});

test('an error under a form is announced, and its words stay until the line has closed', () => {
  const { container, rerender } = renderIn('en', <HandledError error="Unknown code" />);
  expect(screen.getByRole('alert').textContent).toBe('Unknown code');
  rerender(<HandledError error="" />);
  expect([screen.queryByRole('alert'), container.textContent]).toEqual([null, 'Unknown code']);
});

test('the content replaces a placeholder', () => {
  const { container, rerender } = renderIn('ar', <AppShimmerPlaceholder>ready</AppShimmerPlaceholder>);
  expect(container.textContent).toBe('');
  rerender(<AppShimmerPlaceholder visible>ready</AppShimmerPlaceholder>);
  expect(container.textContent).toBe('ready');
});
