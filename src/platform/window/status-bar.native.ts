import { Platform, StatusBar } from 'react-native';

/** Lets screens draw beneath Android's status bar. */
export function setTranslucentStatusBar() {
  if (Platform.OS !== 'android') return;
  StatusBar.setBackgroundColor('transparent', true);
  StatusBar.setTranslucent(true);
}

/** Screens are light. Unless told otherwise, Android would draw its clock and battery in white on white. */
export function prepareStatusBar() {
  StatusBar.setBarStyle('dark-content');
  setTranslucentStatusBar();
}
