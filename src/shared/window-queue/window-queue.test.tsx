import { NavigationContext } from '@react-navigation/native';
import { act, screen } from '@testing-library/react';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { renderIn } from '@/ui-kit/testing';
import { useQueuedSheet } from './window-queue';

type Queued = ReturnType<typeof useQueuedSheet<string>>;
const sheets: Record<string, Queued> = {};

/** A sheet that opens as soon as it is drawn. */
function Window({ name }: { name: string }) {
  const sheet = useQueuedSheet<string>();
  useEffect(() => {
    sheets[name] = sheet;
  });
  const open = useEffectEvent(() => sheet.open(name));
  useEffect(() => open(), []);
  return sheet.visible ? <SheetWindow onRequestClose={sheet.onClose}>{sheet.value}</SheetWindow> : null;
}

/** A screen that comes to the front and goes behind. */
function makeScreen() {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_event: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
  return {
    Screen: ({ children }: { children: ReactNode }) => (
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    ),
    focus(next: boolean) {
      isFocused = next;
      listeners.forEach((listener) => listener());
    },
  };
}

const open = () => screen.queryAllByRole('dialog').map((dialog) => dialog.textContent);
const pass = () => act(() => jest.advanceTimersByTime(300));
const gone = (name: string) => act(() => sheets[name]!.onCloseAnimationFinished());

beforeEach(() => jest.useFakeTimers());

test('windows that open by themselves come one after the other, and wait for those that the patient has opened', () => {
  const windows = (own: ReactNode) => (
    <>
      {own}
      <Window name="mood" />
      <Window name="channels" />
      <Window name="tour" />
    </>
  );
  const view = renderIn('en', windows(<SheetWindow onRequestClose={() => {}}>filter</SheetWindow>));
  pass();
  expect(open()).toEqual(['filter']);
  view.rerender(windows(null));
  pass();
  expect(open()).toEqual(['mood']);
  act(() => sheets.channels!.close());
  act(() => sheets.mood!.open('mood again'));
  gone('mood');
  expect(open()).toEqual([]);
  pass();
  expect(open()).toEqual(['tour']);
  gone('tour');
  pass();
  expect(open()).toEqual(['mood again']);
});

test('a screen in the background neither opens its window nor keeps others waiting', () => {
  const home = makeScreen();
  home.focus(false);
  renderIn(
    'en',
    <>
      <home.Screen>
        <Window name="home" />
      </home.Screen>
      <Window name="chat" />
    </>,
  );
  pass();
  expect(open()).toEqual(['chat']);
  gone('chat');
  pass();
  expect(open()).toEqual([]);
  act(() => home.focus(true));
  pass();
  expect(open()).toEqual(['home']);
});
