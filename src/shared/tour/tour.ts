import { createContext, use } from 'react';
import { type View } from 'react-native';

export type TourStep = {
  zone: number;
  text: string;
  /** Of the highlight around it. */
  corner: number;
  element: View;
  /** Brings it into sight. */
  reveal: () => void;
};

export type Tour = {
  /** Shows the steps in the order of their zones, from the first. */
  start: () => void;
  /** Takes the steps off the screen. The tour hasn't ended: it can start anew. */
  hide: () => void;
  stop: () => void;
  register: (step: TourStep) => () => void;
  /** Told whenever a tour ends, by its last button or by being skipped. */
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

/** Scrolls to a stop; given by whatever scrolls around it. */
export const TourScrollContext = createContext<(stop: View) => void>(() => {});
