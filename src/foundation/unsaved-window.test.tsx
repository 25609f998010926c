import { act, render } from '@testing-library/react';
import { leftUnsaved, useUnsaved, WindowGoneContext } from './unsaved';

function Form() {
  useUnsaved('form', 'I sleep badly');
  return null;
}

test.each([
  ['goes when its screen is left', false, undefined],
  ['is there again in the window that takes the place of another', true, 'I sleep badly'],
])('what is being entered %s', (_when, isWindowGone, kept) => {
  const isGone = { current: false };
  const screen = render(
    <WindowGoneContext value={isGone}>
      <Form />
    </WindowGoneContext>,
  );
  isGone.current = isWindowGone;
  act(() => screen.unmount());
  expect(leftUnsaved('form')).toBe(kept);
});
