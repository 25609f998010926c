import { createContext } from 'react';

/**
 * The menu's check for a connection: it shows its notice and answers true when there is none. Rows stand outside the
 * menu too, where nothing holds them back.
 */
export const MoreContext = createContext<(() => true | undefined) | undefined>(undefined);
