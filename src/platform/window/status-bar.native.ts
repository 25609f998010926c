import { Platform, StatusBar } from 'react-native';

/** Lets screens draw beneath Android's status bar. */
export function setTranslucentStatusBar() {
  if (Platform.OS !== 'android') return;
  StatusBar.setBackgroundColor('transparent', true);
  StatusBar.setTranslucent(true);
}

/** Screens are light: Android's own clock and battery would be white on white wherever a screen asks for nothing else. */
export function prepareStatusBar() {
  StatusBar.setBarStyle('dark-content');
  setTranslucentStatusBar();
}
