import type { Patient } from '../data/server';
import { hashOf, isTree, toKept, type Value } from './values';

/** The node with the messages of groups, by event. */
export const GROUP_MESSAGES = 'event-messages';
/** The times at which members were removed from groups, by event and patient. Only the servers write here. */
export const REMOVED = 'event-fired-patients-production';
/** The node in which staff and patients write to each other, by ticket. */
export const TICKETS = 'tickets';

/**
 * Everything under a patient's id belongs to that patient alone, also if the id is part of a longer name, as
 * in a chat's: the consultant's id and the patient's. A branch with places of others can't be read or written
 * whole, and the root never. Everything else is open, even to guests.
 */
export function mayUse(patients: Patient[], patientId: string | undefined, path: string, value?: Value) {
  const others = new Set(patients.map(({ id }) => id).filter((id) => id !== patientId));
  const isOthers = (name: string) => (name.match(/[0-9a-f]{24}/g) ?? []).some((id) => others.has(id));
  // A written value can contain null, which removes a place.
  const holdsOthers = (branch: Value | undefined): boolean =>
    typeof branch === 'object' &&
    Object.entries(branch ?? {}).some(([name, inner]) => isOthers(name) || holdsOthers(inner));
  return /[^/]/.test(path) && !isOthers(path) && !holdsOthers(value);
}

type Group = {
  read: (path: string) => Value | undefined;
  belongs: (patientId: string, eventId: string) => boolean;
};

/** Only members may use a group's messages. They can only change their own, and never the sender. */
export function mayUseGroup(
  { read, belongs }: Group,
  patientId: string | undefined,
  path: string,
  written?: Value | null,
) {
  const [root, event, key, ...field] = path.split('/').filter(Boolean);
  const isRead = written === undefined;
  if (root === REMOVED) return isRead;
  if (root !== GROUP_MESSAGES) return true;
  if (!patientId || !event || !belongs(patientId, event)) return false;
  if (isRead) return true;
  const message = key ? read(`${root}/${event}/${key}`) : undefined;
  if (!isTree(message) || message.from !== patientId) return false;
  const changes = field.length ? { [field[0]!]: written } : (written ?? {});
  return Object.entries(changes).every(
    ([name, value]) => !['from', 'senderName'].includes(name) || value === message[name],
  );
}

type Tickets = {
  read: (path: string) => Value | undefined;
  /** The patient who has filed the ticket. */
  patientOf: (ticketId: string) => string | undefined;
};

const isSame = (one: Value | undefined, other: Value | null) => {
  const kept = toKept(other);
  return one !== undefined && kept !== undefined && hashOf(one) === hashOf(kept);
};

/**
 * The messages of a ticket are only for its patient, who can add some but not change any. The same message
 * may come twice, since the first answer can get lost. Nobody can write as the staff.
 */
export function mayUseTicket(
  { read, patientOf }: Tickets,
  patientId: string | undefined,
  path: string,
  written?: Value | null,
) {
  const [root, ticket, branch, key, ...field] = path.split('/').filter(Boolean);
  if (root !== TICKETS) return true;
  if (!patientId || !ticket || patientOf(ticket) !== patientId) return false;
  if (written === undefined) return true;
  if (branch !== 'messages' || !key || field.length || !written || !isTree(written)) return false;
  if (written.from !== patientId || 'isAdmin' in written) return false;
  const there = read(path);
  return there === undefined || isSame(there, written);
}
