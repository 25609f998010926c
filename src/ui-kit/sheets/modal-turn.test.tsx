import { act, render, screen } from '@testing-library/react';
import { type ReactNode } from 'react';
import { asSystemSheet, noteTouch } from '@/platform/top-layer/system-sheet';
import { PresenterContext, useModalTurn } from './modal-turn';

jest.mock('@/platform/device', () => ({ isIos: true }));

interface WindowProps {
  name: string;
  isInFront?: boolean;
  children?: ReactNode;
}

function Window({ name, isInFront = true, children }: WindowProps) {
  const { place, hasTurn, presenter } = useModalTurn(isInFront);
  return (
    <PresenterContext value={presenter}>
      <p data-testid={name}>{hasTurn ? place : 'hidden'}</p>
      {place && children}
    </PresenterContext>
  );
}

const places = () =>
  Object.fromEntries(screen.queryAllByTestId(/./).map((one) => [one.dataset.testid, one.textContent]));

test('an iPhone shows one window, one within it, and everything else in the top layer', async () => {
  jest.useFakeTimers();
  const sheet = (
    <Window key="sheet" name="sheet">
      <Window name="menu" />
      <Window name="failure" />
    </Window>
  );
  const signIn = (
    <Window key="sign-in" name="sign-in">
      <Window name="country" />
    </Window>
  );
  const { rerender } = render([sheet, signIn]);
  expect(places()).toEqual({
    sheet: 'window',
    menu: 'window',
    failure: 'top-layer',
    'sign-in': 'top-layer',
    country: 'top-layer',
  });

  // If the next window came at once, the iPhone would drop it while this one is still closing.
  rerender([<Window key="next" name="next" />]);
  expect(places()).toEqual({ next: 'hidden' });
  act(() => void jest.advanceTimersByTime(200));
  expect(places()).toEqual({ next: 'window' });

  // A window that is hidden with its screen makes room for one over the next screen, and then returns.
  const two = (isFirst: boolean) => [
    <Window key="next" name="next" isInFront={isFirst} />,
    isFirst ? null : <Window key="upper" name="upper" />,
  ];
  rerender(two(false));
  act(() => void jest.advanceTimersByTime(200));
  expect(places()).toEqual({ next: 'hidden', upper: 'window' });
  rerender(two(true));
  expect(places()).toEqual({ next: 'hidden' });
  act(() => void jest.advanceTimersByTime(200));
  expect(places()).toEqual({ next: 'window' });

  // Of two windows that are hidden together, the iPhone must close the upper one first.
  const both = (isInFront: boolean) => (
    <Window key="next" name="next" isInFront={isInFront}>
      <Window name="inner" isInFront={isInFront} />
    </Window>
  );
  rerender([both(true)]);
  expect(places()).toEqual({ next: 'window', inner: 'window' });
  rerender([both(false)]);
  expect(places()).toEqual({ next: 'window', inner: 'hidden' });
  act(() => void jest.advanceTimersByTime(1000));
  expect(places()).toEqual({ next: 'hidden', inner: 'hidden' });

  // A failure that came while its sheet was hidden returns with it.
  rerender([
    <Window key="next" name="next" isInFront={false}>
      <Window name="failure" />
    </Window>,
  ]);
  rerender([
    <Window key="next" name="next">
      <Window name="failure" />
    </Window>,
  ]);
  act(() => void jest.advanceTimersByTime(1000));
  expect(places()).toEqual({ next: 'window', failure: 'window' });

  // The iPhone would also drop one that comes while it shows a document.
  let close = () => {};
  const document = asSystemSheet(() => new Promise<void>((resolve) => (close = resolve)));
  rerender([<Window key="rating" name="rating" />]);
  act(() => void jest.advanceTimersByTime(1000));
  expect(places()).toEqual({ rating: 'hidden' });
  await act(() => {
    close();
    return document;
  });
  expect(places()).toEqual({ rating: 'hidden' });
  act(() => void jest.advanceTimersByTime(1000));
  expect(places()).toEqual({ rating: 'window' });

  // Sharing doesn't always tell that it has gone. Who touches the app again isn't there any more.
  void asSystemSheet(() => new Promise(() => {}));
  rerender([<Window key="booking" name="booking" />]);
  act(noteTouch);
  act(() => void jest.advanceTimersByTime(5000));
  expect(places()).toEqual({ booking: 'hidden' });
  act(noteTouch);
  act(() => void jest.advanceTimersByTime(1000));
  expect(places()).toEqual({ booking: 'window' });
  jest.useRealTimers();
});
