import { act, render, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { useCountedWindow } from '@/foundation/navigation/open-windows';
import { store } from '@/foundation/store';
import { useIsShown } from './use-is-shown';

function Sheet() {
  useCountedWindow();
  return null;
}

const connect = (payload: boolean) =>
  act(() => void store.dispatch({ type: 'set_internet_Connection', payload }));

test('without a connection the page gives way once no sheet lies over it, and comes back with the connection', () => {
  connect(true);
  const { result } = renderHook(useIsShown, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const sheet = render(<Sheet />);
  connect(false);
  expect(result.current).toBe(true);
  sheet.unmount();
  expect(result.current).toBe(false);
  // A notice over the empty page doesn't bring it back.
  render(<Sheet />);
  expect(result.current).toBe(false);
  connect(true);
  expect(result.current).toBe(true);
});
