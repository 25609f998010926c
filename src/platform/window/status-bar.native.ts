import { StatusBar } from 'react-native';

/** Screens are light. Unless told otherwise, Android would draw its clock and battery in white on white. */
export const prepareStatusBar = () => StatusBar.setBarStyle('dark-content');
