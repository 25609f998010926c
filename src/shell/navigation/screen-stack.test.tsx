import { NavigationContainer, type NavigationContainerRefWithCurrent } from '@react-navigation/native';
import { act, createEvent, fireEvent, screen, waitFor } from '@testing-library/react';
import { type MouseEvent, useEffect, useState } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { renderIn } from '@/ui-kit/testing';
import { createScreenStack } from './screen-stack';

const Stack = createScreenStack();
const navigation = navigationRef as unknown as NavigationContainerRefWithCurrent<
  Record<'list' | 'card' | 'form' | 'story', undefined>
>;
const closed = jest.fn();

function List() {
  const [count, setCount] = useState(0);
  return <button onClick={() => setCount(count + 1)}>{`list ${count}`}</button>;
}

function Card() {
  useEffect(() => closed, []);
  return <button>card</button>;
}

/** A browser takes the focus from a button that is disabled while it works. */
function Form() {
  const problem = useSheet<string>();
  const fail = ({ currentTarget }: MouseEvent<HTMLElement>) => {
    currentTarget.blur();
    problem.open('No reply');
  };
  return (
    <>
      <button onClick={fail}>save</button>
      <ErrorWindow state={problem} />
    </>
  );
}

const isInert = (text: string) => screen.getByText(text).closest('[inert]') !== null;

const open = () =>
  renderIn(
    'en',
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="list" component={List} />
        <Stack.Screen name="card" component={Card} />
        <Stack.Screen name="form" component={Form} />
        <Stack.Screen name="story" options={{ detachPreviousScreen: false }}>
          {() => <p>story</p>}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );

test('a covered screen keeps its state and takes no keys, and a closed one is removed', async () => {
  open();
  fireEvent.click(screen.getByText('list 0'));
  // Two screens may open at once.
  act(() => {
    navigation.navigate('card');
    navigation.navigate('story');
  });
  await screen.findByText('story');
  expect(['list 1', 'card', 'story'].map(isInert)).toEqual([true, true, false]);

  act(() => navigation.goBack());
  expect(screen.queryByText('story')).toBeNull();
  act(() => navigation.goBack());
  expect(closed).toHaveBeenCalledTimes(1);
  expect(isInert('list 1')).toBe(false);
});

/** At a time of its own, because this may run on a slow machine. */
function tap(button: HTMLElement, detail: number, timeStamp: number) {
  fireEvent(
    button,
    Object.defineProperty(createEvent.click(button, { detail }), 'timeStamp', { value: timeStamp }),
  );
}

test('on the way back the focus returns to its place, and a second tap of a hasty patient does nothing', async () => {
  open();
  const button = screen.getByText('list 0');
  button.focus();
  act(() => navigation.navigate('card'));
  const back = await screen.findByText('card');
  back.focus();
  tap(back, 1, 1000);
  act(() => navigation.goBack());
  expect(document.activeElement).toBe(button);
  tap(button, 2, 1200);
  expect(button.textContent).toBe('list 0');
  tap(button, 1, 1500);
  expect(button.textContent).toBe('list 1');
  // iPhones don't count taps.
  act(() => navigation.navigate('card'));
  fireEvent(button, Object.assign(new Event('pointerdown'), { pointerType: 'touch' }));
  tap(button, 1, 1700);
  expect(button.textContent).toBe('list 1');
});

test('a message about a failed change gives the focus back to the button that was disabled meanwhile', async () => {
  open();
  act(() => navigation.navigate('form'));
  const save = await screen.findByText('save');
  save.focus();
  fireEvent.click(save);
  fireEvent.click(await screen.findByRole('button', { name: 'Close' }));
  await waitFor(() => expect(document.activeElement).toBe(save));
});
