import { createContext, useContext } from 'react';

/**
 * The pages of the mood-tracker sheet.
 * @deprecated Nothing uses it; take `PageRow`.
 */
export const MoodTrackerModalContext = createContext({
  currentIndex: 0,
  firstScreenIsFocused: false,
  secondScreenIsFocused: false,
  thirdScreenIsFocused: false,
});

/** @deprecated Nothing uses it; take `PageRow`. */
export const useMoodTrackerModalContext = () => useContext(MoodTrackerModalContext);
