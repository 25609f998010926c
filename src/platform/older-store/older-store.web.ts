import { type OlderStore } from '.';

/** No earlier version ran in a browser. */
export const olderStore: OlderStore | undefined = undefined;
