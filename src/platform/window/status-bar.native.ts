import { StatusBar as ExpoStatusBar } from 'expo-status-bar';
import { StatusBar } from 'react-native';

/** For browsers, whose types are checked here too, the library's function has no argument. */
const placeBar: (place: 'disabled') => void = ExpoStatusBar.setVerticalBarBehaviorIOS;

/** Screens are light. Unless told otherwise, Android would draw its clock and battery in white on white. */
export function prepareStatusBar() {
  StatusBar.setBarStyle('dark-content');
  // An iPhone that folds would put clock and battery at the right, over the beginning of each Arabic line.
  placeBar('disabled');
}
