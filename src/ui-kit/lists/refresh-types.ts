import { type ReactElement } from 'react';
import { type RefreshControlProps, type StyleProp, type ViewStyle } from 'react-native';

export interface AppRefreshControlProps extends Omit<RefreshControlProps, 'refreshing'> {
  refreshing?: boolean;
  /** Only in browsers: keeps the refresh button visible, for a list that has nothing to show. */
  inviting?: boolean;
  /** The scroll view, which passes itself and its style to its refresh control. */
  children?: ReactElement<{ style?: StyleProp<ViewStyle> }>;
}
