import { createContext, useContext } from 'react';

/** The pages of the mood-tracker sheet; outside the sheet its parts see the first page, not in front. */
export const MoodTrackerModalContext = createContext({
  currentIndex: 0,
  firstScreenIsFocused: false,
  secondScreenIsFocused: false,
  thirdScreenIsFocused: false,
});

export const useMoodTrackerModalContext = () => useContext(MoodTrackerModalContext);
