import { ask, hasContacts, read } from './service';
import { type DeviceContact } from './types';

export type { DeviceContact };

/** False where there are none to pick from: browsers let no page read them. Local builds have a few samples. */
export { hasContacts };

/** Asks for the contacts where needed. True also when the patient shares only some of them. */
export const askForContacts = (): Promise<boolean> => ask();

/** For the picker while it is open; contacts are neither stored nor sent. */
export const readContacts = (): Promise<DeviceContact[]> => read();
