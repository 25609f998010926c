import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, renderHook, screen } from '@testing-library/react';
import { type ComponentProps, useLayoutEffect } from 'react';
import { Text, type LayoutChangeEvent } from 'react-native';
import { makeMutable } from 'react-native-reanimated';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { renderIn } from '@/ui-kit/testing';
import { AppBottomSheet, type AppBottomSheetProps } from './AppBottomSheet';
import { AppBottomSheetInput } from './AppAnimatedBottomSheet';
import { AppErrorModal } from './AppErrorModal';
import { ConfirmSheet } from './ConfirmSheet';
import { NoInternetModal } from './NoInternetModal';
import { Sheet } from './Sheet';
import { useModalState } from './sheet-state';
import { useSheet } from './use-sheet';
import { useSheetRoom } from './use-sheet-room';
import { useToldOffline } from './use-told-offline';

beforeEach(() => jest.useFakeTimers());
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const pressBack = () => fireEvent.keyUp(window, { key: 'Escape' });

async function openSheet(props: Partial<AppBottomSheetProps> = {}) {
  const calls: string[] = [];
  let host!: ReturnType<typeof useModalState>;
  function Host() {
    host = useModalState();
    if (!host.visible) return null;
    return (
      <AppBottomSheet
        show={host.show}
        height={300}
        onClose={() => (calls.push('closed by the user'), host.onClose())}
        onOpenAnimationFinished={() => calls.push('open')}
        onCloseAnimationFinished={() => (calls.push('gone'), host.onCloseAnimationFinished())}
        {...props}
      >
        <Text>Take a breath</Text>
      </AppBottomSheet>
    );
  }
  renderIn('en', <Host />);
  act(() => host.onShow());
  await pass(600);
  expect(calls).toEqual(['open']);
  calls.length = 0;
  const dialog = screen.getByRole('dialog', { name: 'Take a breath' });
  return { calls, dialog, host: () => host };
}

test.each([
  ['the back key', pressBack, ['closed by the user', 'gone']],
  [
    'two taps beside the sheet',
    (dialog: HTMLElement) => {
      const backdrop = dialog.querySelector('[aria-hidden]')!;
      fireEvent.click(backdrop);
      fireEvent.click(backdrop);
    },
    ['closed by the user', 'gone'],
  ],
  ['the host', (_dialog: HTMLElement, host: ReturnType<typeof useModalState>) => act(host.onClose), ['gone']],
])('closed by %s, the sheet slides out and tells the host once', async (_name, close, told) => {
  const { calls, dialog, host } = await openSheet();
  close(dialog, host());
  await pass(100);
  expect(calls).toEqual([]);
  await pass(400);
  expect(calls).toEqual(told);
  expect(host()).toMatchObject({ show: false, visible: false });
  expect(screen.queryByText('Take a breath')).toBeNull();
});

test('the back key closes a sheet from the moment that it is drawn', () => {
  const close = jest.fn();
  function Host() {
    useLayoutEffect(() => void pressBack(), []);
    return (
      <AppBottomSheet show height={300} onRequestClose={close}>
        <Text>Take a breath</Text>
      </AppBottomSheet>
    );
  }
  renderIn('en', <Host />);
  expect(close).toHaveBeenCalledTimes(1);
});

test('closing a sheet that has gone draws nothing', async () => {
  const { host } = await openSheet();
  act(host().onClose);
  await pass(500);
  act(host().onClose);
  expect(host().visible).toBe(false);
});

test('a sheet that is closed before it is up draws nothing, and opens the next time', async () => {
  const { host } = await openSheet();
  act(host().onClose);
  await pass(500);
  act(() => {
    host().onShow();
    host().onClose();
  });
  expect(host().visible).toBe(false);
  act(host().onShow);
  expect(screen.getByRole('dialog')).toBeTruthy();
});

test('if sheets lie above each other, only the upper one can be reached until it closes', async () => {
  const draw = (isUpperOpen: boolean) => (
    <>
      <Text>Page</Text>
      <AppBottomSheet show height={300}>
        <Text>Lower</Text>
      </AppBottomSheet>
      <AppBottomSheet show={isUpperOpen} height={300}>
        <Text>Upper</Text>
      </AppBottomSheet>
    </>
  );
  const isOutOfReach = (text: string) => screen.getByText(text).closest('[inert]') !== null;
  const { rerender } = renderIn('en', draw(true));
  await pass(600);
  expect(['Page', 'Lower', 'Upper'].map(isOutOfReach)).toEqual([true, true, false]);
  rerender(draw(false));
  await pass(600);
  expect(['Page', 'Lower'].map(isOutOfReach)).toEqual([true, false]);
});

test('a sheet fits its window, and one that fills it still does when the window changes', () => {
  const roomIn = (height: number) => {
    const { result } = renderHook(() => useSheetRoom(height, true), {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    });
    return (layer: { width: number; height: number }) => {
      act(() => result.current.onLayout({ nativeEvent: { layout: layer } } as LayoutChangeEvent));
      return Math.round(result.current.visibleHeight);
    };
  };
  const windows = [
    { width: 400, height: 1000 },
    { width: 400, height: 600 },
    { width: 1000, height: 400 },
    { width: 400, height: 1000 },
  ];
  expect(windows.map(roomIn(930))).toEqual([930, 558, 372, 930]);
  expect(windows.map(roomIn(500))).toEqual([500, 500, 372, 500]);
  // Opened in the low window, which was turned upright afterwards.
  expect(windows.slice(2).map(roomIn(372))).toEqual([372, 930]);
});

test('a sheet that is opened again while it closes stays', async () => {
  const { calls, host } = await openSheet();
  act(host().onClose);
  await pass(150);
  act(host().onShow);
  await pass(1000);
  expect(calls).toEqual(['open']);
  screen.getByText('Take a breath');
});

test('a sheet that the user can’t close is closed by its host', async () => {
  const { calls, host } = await openSheet({ ignoreClose: true });
  pressBack();
  await pass(500);
  expect(calls).toEqual([]);
  act(host().onClose);
  await pass(500);
  expect(calls).toEqual(['gone']);
});

test('a sheet shows its value until it has closed, and only then goes on', async () => {
  const follow = jest.fn();
  let sheet!: ReturnType<typeof useSheet<{ name: string }>>;
  function Host() {
    sheet = useSheet<{ name: string }>();
    return (
      <Sheet state={sheet} title="Consultant">
        {({ name }) => <Text>{name}</Text>}
      </Sheet>
    );
  }
  renderIn('en', <Host />);
  act(() => sheet.open({ name: 'Noura' }));
  await pass(600);
  screen.getByRole('dialog', { name: 'Consultant' });
  act(() => sheet.close(follow));
  await pass(100);
  screen.getByText('Noura');
  expect(follow).not.toHaveBeenCalled();
  await pass(400);
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(follow).toHaveBeenCalledTimes(1);

  // What should follow an earlier closing is forgotten.
  act(() => sheet.open({ name: 'Sara' }));
  await pass(600);
  pressBack();
  await pass(500);
  expect(screen.queryByText('Sara')).toBeNull();
  expect(follow).toHaveBeenCalledTimes(1);
});

test('what is confirmed runs once, and after a failure the question is still there', async () => {
  let finish!: (isDone: boolean) => void;
  const remove = jest.fn(
    () => new Promise<void>((done, fail) => (finish = (isDone) => (isDone ? done : fail)())),
  );
  function Host() {
    const question = useSheet();
    return (
      <>
        <Text onPress={() => question.open()}>Open</Text>
        <ConfirmSheet
          state={question}
          title="Card"
          confirmText="Delete"
          lock="card"
          onConfirm={() => remove().then(question.onClose)}
        >
          Delete the card?
        </ConfirmSheet>
      </>
    );
  }
  renderIn('en', <Host />);
  fireEvent.click(screen.getByText('Open'));
  await pass(600);
  const confirm = () => {
    const button = screen.getByRole('button', { name: 'Delete' });
    fireEvent.click(button);
    fireEvent.click(button);
  };
  confirm();
  expect(remove).toHaveBeenCalledTimes(1);
  await act(async () => finish(false));
  await pass(600);
  screen.getByText('Something went wrong. Please try again.');
  fireEvent.click(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
  await pass(600);
  confirm();
  expect(remove).toHaveBeenCalledTimes(2);
  await act(async () => finish(true));
  await pass(600);
  expect(screen.queryByText('Delete the card?')).toBeNull();
});

test('the host can follow how far the sheet is open', async () => {
  const animatedValue = makeMutable(0);
  const heightValue = makeMutable(0);
  const { host } = await openSheet({ animatedValue, heightValue });
  expect([animatedValue.value, heightValue.value]).toEqual([270, 270]);
  act(host().onClose);
  await pass(500);
  expect(animatedValue.value).toBe(-30);
});

test('an error that the host removes at once is readable until its sheet has closed', async () => {
  const onClose = jest.fn();
  const draw = (message?: string) => <AppErrorModal show={!!message} message={message} onClose={onClose} />;
  const { rerender } = renderIn('en', draw('That code has expired.'));
  await pass(600);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(onClose).toHaveBeenCalledTimes(1);
  rerender(draw());
  await pass(100);
  screen.getByText('That code has expired.');
  await pass(400);
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a field of a snapping sheet takes several lines, and numbers with any digits', () => {
  const onChangeText = jest.fn();
  renderIn(
    'ar',
    <AppBottomSheetInput label="العمر" multiline keyboardType="number-pad" {...{ onChangeText }} />,
  );
  const field = screen.getByRole('textbox', { name: 'العمر' });
  expect(field.tagName).toBe('TEXTAREA');
  fireEvent.change(field, { target: { value: '٣٤' } });
  expect(onChangeText).toHaveBeenCalledWith('34');
});

test('a request without an answer is told while there is a connection, and until the next one is there', () => {
  const connect = (payload: boolean) =>
    act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));
  const { result } = renderHook(useToldOffline, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => result.current[1](true));
  expect(result.current[0]).toBe(true);
  connect(false);
  expect(result.current[0]).toBe(true);
  connect(true);
  expect(result.current[0]).toBe(false);
});

describe('the no-connection sheet', () => {
  const goBack = jest.fn();
  beforeEach(() => goBack.mockClear());

  const draw = (
    show: boolean,
    isFocused = true,
    props: Partial<ComponentProps<typeof NoInternetModal>> = {},
  ) => {
    const navigation = {
      isFocused: () => isFocused,
      addListener: () => () => {},
      canGoBack: () => true,
      goBack,
    };
    return (
      <NavigationContext value={navigation as never}>
        <NoInternetModal show={show} {...props} />
      </NavigationContext>
    );
  };
  const sheet = () => screen.queryByText(strings.makeSureYourConnected);

  test.each([
    [true, 1],
    [false, 0],
  ])('closed by the patient, with isGoBack %s', async (isGoBack, times) => {
    renderIn('en', draw(true, true, { isGoBack }));
    await pass(600);
    fireEvent.click(screen.getByRole('button', { name: 'Close' }));
    await pass(500);
    expect(sheet()).toBeNull();
    expect(goBack).toHaveBeenCalledTimes(times);
  });

  test.each([
    ['the connection returns', draw(false)],
    ['another screen comes in front', draw(true, false)],
  ])('goes by itself when %s', async (_name, next) => {
    const { rerender } = renderIn('en', draw(true));
    await pass(600);
    expect(sheet()).not.toBeNull();
    rerender(next);
    await pass(500);
    expect(sheet()).toBeNull();
    expect(goBack).not.toHaveBeenCalled();
  });
});
