import Animated from 'react-native-reanimated';
import { InPageList } from '@/ui-kit/lists/page-list';
import { type PageScrollerProps } from './page-scroller-props';

const nothing: never[] = [];

/**
 * Pages hold lists. Inside a plain scroll view a list believes that all of it is visible, and loads every
 * page. Inside another list it learns how far the patient has scrolled.
 */
export function PageScroller({ children, ...rest }: PageScrollerProps) {
  return (
    <InPageList>
      <Animated.FlatList
        {...rest}
        data={nothing}
        renderItem={null}
        ListHeaderComponent={<>{children}</>}
        ListHeaderComponentStyle={{ flexGrow: 1 }}
      />
    </InPageList>
  );
}
