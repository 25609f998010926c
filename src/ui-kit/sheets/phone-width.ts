import { maxScreenWidth } from '@/foundation/sizing';

/** On a tablet the contents of a small sheet keep the width that they have on a phone. */
export const phoneWidth = { width: '100%', maxWidth: maxScreenWidth, alignSelf: 'center' } as const;
