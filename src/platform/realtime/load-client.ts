/** The database's library is large, and the first screen does without it. */
export const loadClient = () => import('./client');
