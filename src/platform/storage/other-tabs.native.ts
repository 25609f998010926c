/** A phone runs the app once. */
export const watchOtherTabs = (_changed: (key: string) => void) => () => {};

export const reload = () => {};
