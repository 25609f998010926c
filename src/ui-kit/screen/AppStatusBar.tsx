import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarProps } from 'react-native';

/** Sets the look of the status bar while this screen is in front. */
export function AppStatusBar(props: StatusBarProps) {
  return useIsFocused() ? <StatusBar animated {...props} /> : null;
}
