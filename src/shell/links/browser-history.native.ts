/** Phones have a back gesture of their own, which the navigation follows. */
export const useBrowserHistory = () => {};

export const cleanAddress = () => {};
