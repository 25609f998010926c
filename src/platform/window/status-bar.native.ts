import { Platform, StatusBar } from 'react-native';

/** Lets screens draw beneath Android's status bar. */
export function setTranslucentStatusBar() {
  if (Platform.OS !== 'android') return;
  StatusBar.setBackgroundColor('transparent', true);
  StatusBar.setTranslucent(true);
}
