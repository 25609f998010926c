import { isLocalBuild } from '../local-build';

/** Browsers have calls only with the local service. */
export const hasCalls: boolean = isLocalBuild;
