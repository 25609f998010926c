import { ask, hasContacts, read } from './service';
import { type DeviceContact } from './types';

export type { DeviceContact };

/** False where there are no contacts to pick from: browsers let no page read them. Local builds have some. */
export { hasContacts };

/** Asks for access to the contacts where needed. Also true when the patient shares only some of them. */
export const askForContacts = (): Promise<boolean> => ask();

/** Only for the picker while it is open: contacts are neither stored nor sent. */
export const readContacts = (): Promise<DeviceContact[]> => read();
