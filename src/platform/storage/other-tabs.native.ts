/** A phone runs the app once. */
export const watchOtherTabs = (_changed: (key: string, value: string | undefined) => void) => () => {};

export const reload = () => {};
