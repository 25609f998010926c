import { type ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';

/**
 * A view whose words are news, such as an error: screen readers say them at once, and what changes in it later.
 * Browsers go by its `role` or `aria-live`, and phones by the words that stand in it.
 */
export const LiveView: ComponentType<ViewProps> = View;

/** For a text that is news: draws nothing, and says it on phones. An error is said again if a press leaves it standing. */
export const Spoken: ComponentType<{ text: string; isError?: boolean }> = () => null;
