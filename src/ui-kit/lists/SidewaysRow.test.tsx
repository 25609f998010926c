import { type ReactNode, type RefObject } from 'react';
import { renderIn } from '@/ui-kit/testing';
import { SidewaysRow } from './SidewaysRow.native';

type Scroller = Record<string, (event: object | number) => void> & {
  ref: RefObject<object>;
  children: ReactNode;
};

let mockScroller: Scroller;
jest.mock('react-native-gesture-handler', () => ({
  ScrollView(props: Scroller) {
    mockScroller = props;
    return props.children;
  },
}));

test('on an Arabic phone a row begins at the right, and stays where a finger left it when its contents change', () => {
  renderIn('ar', <SidewaysRow />);
  const scrollTo = jest.fn();
  mockScroller.ref.current = { scrollTo };
  const x = () => scrollTo.mock.lastCall?.[0].x as number;
  mockScroller.onLayout!({ nativeEvent: { layout: { width: 300 } } });
  mockScroller.onContentSizeChange!(500);
  mockScroller.onContentSizeChange!(900);
  expect(x()).toBe(600);

  mockScroller.onScrollBeginDrag!({});
  mockScroller.onScrollEndDrag!({ nativeEvent: { contentOffset: { x: 400 } } });
  mockScroller.onContentSizeChange!(1500);
  expect(x()).toBe(1000);
  // A card that fits has no room to scroll in.
  mockScroller.onContentSizeChange!(200);
  expect(x()).toBe(0);
});

test('a row that grows begins at the right, even if Android scrolls before it has the new width', async () => {
  renderIn('ar', <SidewaysRow />);
  const phone = { furthest: 200, x: 0 };
  mockScroller.ref.current = { scrollTo: ({ x }: { x: number }) => (phone.x = Math.min(x, phone.furthest)) };
  mockScroller.onLayout!({ nativeEvent: { layout: { width: 300 } } });
  mockScroller.onContentSizeChange!(900);
  phone.furthest = 600;
  await new Promise(requestAnimationFrame);
  expect(phone.x).toBe(600);
});
