import { type ComponentType } from 'react';

/** Ties each route of a feature to its screen, so that a route without one fails the type check. */
// Screens declare the parameters that they read themselves; the navigator hands every screen the same props.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export function defineScreens<Routes>(screens: { [Name in keyof Routes]: ComponentType<any> }) {
  return screens;
}
