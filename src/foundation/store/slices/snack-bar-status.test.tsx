import { renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '..';
import { useReportedHeight } from './snack-bar-status';

test('the foot of a page that comes back counts, also when the page above it ends a little later', () => {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const openPage = (height: number) => {
    const { result, unmount } = renderHook(() => useReportedHeight('joinFootHeight'), { wrapper });
    const tell = () => result.current({ nativeEvent: { layout: { x: 0, y: 0, width: 0, height } } });
    tell();
    return { tell, unmount };
  };
  const known = () => store.getState().snackBarStatus.joinFootHeight;
  const below = openPage(126);
  const above = openPage(88);
  expect(known()).toBe(88);
  below.tell();
  above.unmount();
  expect(known()).toBe(126);
  below.unmount();
  expect(known()).toBe(0);
});
