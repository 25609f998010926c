import { StyleSheet } from 'react-native';

/**
 * The style of a screen that lies under another one. Visibility would be handed down: to change it a browser looks at
 * everything on the screen.
 */
export const { covered } = StyleSheet.create({
  covered: { contentVisibility: 'hidden', zIndex: -1 } as object,
});

/** Where a browser doesn't know how to skip a covered screen, that one lies behind the others and must take no keys. */
export const skipsCovered = () => globalThis.CSS?.supports?.('content-visibility', 'hidden') ?? false;
