import { type SinkImplementation } from '../registry';
import { type SinkName } from '../types';

/** For each sink the setting that switches its service on, and the service's code. */
export type Offered = {
  [Name in SinkName]?: { key: string; load: () => Promise<{ service: SinkImplementation<Name> }> };
};
