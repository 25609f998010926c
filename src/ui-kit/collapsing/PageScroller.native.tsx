import Animated from 'react-native-reanimated';
import { type PageScrollerProps } from './page-scroller-props';

const nothing: never[] = [];

/**
 * Pages hold lists. A list inside a plain scroll view believes that all of it is in sight and loads every page; inside
 * another list it learns where the finger is.
 */
export function PageScroller({ children, ...rest }: PageScrollerProps) {
  return (
    <Animated.FlatList
      {...rest}
      data={nothing}
      renderItem={null}
      ListHeaderComponent={<>{children}</>}
      ListHeaderComponentStyle={{ flexGrow: 1 }}
    />
  );
}
