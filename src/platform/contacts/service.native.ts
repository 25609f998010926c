import { isIos } from '../device';
import { checkPermission, requestPermission } from '../permissions';
import { asSystemSheet } from '../top-layer/system-sheet';
import { type DeviceContact } from './types';

export const hasContacts: boolean = true;

export async function ask() {
  const status = await requestPermission('contacts');
  return status === 'granted' || status === 'limited';
}

const digitsOf = (number: string) => number.replace(/[\s+-]/g, '');

/** Android gives null for what an entry lacks, whatever the library's types say. */
function withoutRepeats(phones: { label?: string | null; number?: string | null }[]) {
  const numbers = new Map<string, { label: string; number: string }>();
  for (const { label, number } of phones) {
    const digits = digitsOf(number ?? '');
    if (number && digits && !numbers.has(digits)) numbers.set(digits, { label: label ?? '', number });
  }
  return [...numbers.values()];
}

async function readAll(): Promise<DeviceContact[]> {
  const { Contact, ContactField, ContactsSortOrder } = await import('expo-contacts');
  const fields = [
    ContactField.FULL_NAME,
    ContactField.GIVEN_NAME,
    ContactField.MIDDLE_NAME,
    ContactField.FAMILY_NAME,
    ContactField.PHONES,
    ContactField.THUMBNAIL,
  ] as const;
  // iPhones sort by themselves. Android gives them as they were saved, unless it is asked.
  const order = isIos ? undefined : { sortOrder: ContactsSortOrder.GivenName };
  const contacts = await Contact.getAllDetails(fields, order);
  return contacts.map(({ id, fullName, givenName, middleName, familyName, phones, thumbnail }) => ({
    recordID: id,
    displayName: fullName || [givenName, middleName, familyName].filter(Boolean).join(' '),
    phoneNumbers: withoutRepeats(phones),
    thumbnailPath: thumbnail ?? '',
  }));
}

export async function read(): Promise<DeviceContact[]> {
  const contacts = await readAll();
  if (contacts.length || (await checkPermission('contacts')) !== 'limited') return contacts;
  // If the patient shares only chosen contacts, they may have chosen none yet, and the list would stay empty.
  const { Contact } = await import('expo-contacts');
  await asSystemSheet(() => Contact.presentAccessPicker());
  return readAll();
}
