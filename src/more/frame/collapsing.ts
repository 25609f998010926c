import { type RefObject } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import type Animated from 'react-native-reanimated';
import { defineContext } from '@/foundation/define-context';
import { height, width } from '@/foundation/sizing';

export const HEADER_HEIGHT = height(250);
/** What stays in sight of the collapsed header. */
export const HEADER_MIN_HEIGHT = height(1);
export const TAB_BAR_HEIGHT = width(70);

export type PageList = RefObject<Animated.ScrollView | null>;

interface CollapsibleTabView {
  /** How far the list in front is scrolled. The header follows it, and so do the other lists before they are seen. */
  position: SharedValue<number>;
  /** The page that this list belongs to. */
  front: SharedValue<number>;
  lists: readonly PageList[];
}

export const [CollapsibleTabViewProvider, useCollapsibleTabView] = defineContext<CollapsibleTabView>(
  'CollapsibleTabViewProvider',
);
