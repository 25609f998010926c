import { type TextInputKeyPressEvent } from 'react-native';

/** On phones Enter makes a new line. */
export const isLoneEnter = (_event: TextInputKeyPressEvent) => false;
