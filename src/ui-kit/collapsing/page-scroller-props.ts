import { type ComponentProps } from 'react';
import type Animated from 'react-native-reanimated';

export type PageScrollerProps = Omit<ComponentProps<typeof Animated.ScrollView>, 'ref'>;
