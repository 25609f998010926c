import { maxScreenWidth } from './start-window';

/** On a wide screen the contents of a sheet keep the width that they have on a phone. */
export const phoneWidth = { width: '100%', maxWidth: maxScreenWidth, alignSelf: 'center' } as const;
