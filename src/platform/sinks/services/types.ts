import { type SinkImplementation } from '../registry';
import { type SinkName } from '../types';

/** The service of each sink: the setting without which it stays off, and its code. */
export type Offered = {
  [Name in SinkName]?: { key: string; load: () => Promise<{ service: SinkImplementation<Name> }> };
};
