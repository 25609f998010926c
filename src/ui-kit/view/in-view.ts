import { createContext } from 'react';

/** Whether the page around is in view. The one beside it is drawn already, and has nothing to say yet. */
export const InView = createContext(true);
