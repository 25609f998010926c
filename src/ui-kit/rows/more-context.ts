import { createContext } from 'react';

/**
 * Checks the connection for the menu: without one it shows a notice and returns true. Undefined for rows
 * outside the menu, which are never stopped.
 */
export const MoreContext = createContext<(() => true | undefined) | undefined>(undefined);
