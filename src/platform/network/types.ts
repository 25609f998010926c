/** Reports whether the device is online, at once and on every change, until the returned function is called. */
export type NetworkSource = (report: (online: boolean) => void, server?: string) => () => void;
