import Animated from 'react-native-reanimated';
import { type PageScrollerProps } from './page-scroller-props';

/** Lists in a browser find out what scrolls them. */
export function PageScroller(props: PageScrollerProps) {
  return <Animated.ScrollView {...props} />;
}
