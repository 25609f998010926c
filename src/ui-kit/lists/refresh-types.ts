import { type ReactElement } from 'react';
import { type RefreshControlProps, type StyleProp, type ViewStyle } from 'react-native';

export interface AppRefreshControlProps extends Omit<RefreshControlProps, 'refreshing'> {
  refreshing?: boolean;
  /** Browser: keeps the refresh button in sight, for a list that has nothing to show. */
  inviting?: boolean;
  /** The scroll view, which hands itself and its style over to its refresh control. */
  children?: ReactElement<{ style?: StyleProp<ViewStyle> }>;
}
