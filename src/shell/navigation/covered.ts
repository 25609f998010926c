import { StyleSheet } from 'react-native';

/**
 * The style of a screen that lies under another one. It isn't `visibility`, which all parts inherit: to
 * change it, a browser has to look at everything on the screen.
 */
export const { covered } = StyleSheet.create({
  covered: { contentVisibility: 'hidden', zIndex: -1 } as object,
});

/** Whether the browser can skip a covered screen. If not, the screen must take no keys behind the others. */
export const skipsCovered = () => globalThis.CSS?.supports?.('content-visibility', 'hidden') ?? false;
