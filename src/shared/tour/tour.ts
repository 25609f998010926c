import { createContext, use } from 'react';
import { type View } from 'react-native';

export type TourStep = {
  zone: number;
  text: string;
  /** The radius of the highlight's corners. */
  corner: number;
  element: View;
  /** Scrolls the stop into sight. */
  reveal: () => void;
};

export type Tour = {
  /** Shows the steps in the order of their zones, from the first. */
  start: () => void;
  /** Removes the steps from the screen. The tour hasn't ended by this, and can start again. */
  hide: () => void;
  stop: () => void;
  register: (step: TourStep) => () => void;
  /** Calls the listener whenever a tour ends, by its last button or because it was skipped. */
  onStop: (listener: () => void) => () => void;
};

export const TourContext = createContext<Tour>({
  start() {},
  hide() {},
  stop() {},
  register: () => () => {},
  onStop: () => () => {},
});

export const useTour = () => use(TourContext);

/** Scrolls to a stop. Provided by the view that scrolls around it. */
export const TourScrollContext = createContext<(stop: View) => void>(() => {});
