import { type ComponentType } from 'react';
import { FlatList } from 'react-native';
import { FlatList as GestureFlatList } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { type BuiltInListProps } from './list-types';
import { useIsInPageList } from './page-list';
import { RefreshControl } from './RefreshControl';

const AnimatedGestureFlatList = Animated.createAnimatedComponent(GestureFlatList);

function flatList(animated: boolean, gestureHandler: boolean) {
  if (animated) return gestureHandler ? AnimatedGestureFlatList : Animated.FlatList;
  return gestureHandler ? GestureFlatList : FlatList;
}

/** The platform's own list, in the variant for its surroundings. */
export function FlatLists<Item>({
  animated = false,
  gestureHandler = false,
  loading: _loading,
  onRefresh,
  refreshing = false,
  progressViewOffset,
  refreshControl,
  style,
  ...rest
}: BuiltInListProps<Item>) {
  // All four variants take the same properties, but their types exclude each other.
  const List = flatList(animated, gestureHandler) as ComponentType<object>;
  const pulling = onRefresh ? (
    <RefreshControl {...{ onRefresh, progressViewOffset }} refreshing={refreshing ?? false} />
  ) : undefined;
  // Where the page's own list scrolls, phones draw this one as a plain view, which has no contents to style.
  const isPlain = useIsInPageList() && !rest.horizontal && !gestureHandler;
  const look = isPlain ? [style, rest.contentContainerStyle] : style;
  return <List {...rest} {...{ style: look, refreshControl: refreshControl ?? pulling }} />;
}
