import { type MeetingParty } from '@/foundation/store/types';
import { localText } from '@/server/app-types';
import {
  type EventDetails,
  eventDetailsKey,
  type EventHost,
  type EventSubscriberRecord,
  eventSubscribersKey,
  meetingUid,
} from '@/server/events';
import { queryClient } from '@/server/query';

type Parties = Partial<Record<number, MeetingParty>>;
type Subscribers = Record<number, EventSubscriberRecord>;

export const hostName = ({ nameV2, name }: EventHost) => localText(nameV2) || name;

const findHost = (hosts: EventHost[] | undefined, uid: number) =>
  hosts?.find(({ _id }) => meetingUid(_id) === uid);

/** The hosts in their order, each with what the meeting has told of them so far. */
export const hostsIn = (parties: Parties, hosts: EventHost[]) =>
  hosts.map((host) => ({ host, party: parties[meetingUid(host._id)] }));

/**
 * Who is there beside the hosts. Parties are only numbers, and the first of them arrive before it is known who the hosts
 * are: until then the patient alone is shown.
 */
export const attendeesIn = (parties: Parties, hosts: EventHost[] | undefined, ownUid: number) =>
  Object.values(parties).filter(
    (party): party is MeetingParty =>
      party !== undefined &&
      !party.isOffline &&
      (party.uid === ownUid || (hosts !== undefined && !findHost(hosts, party.uid))),
  );

/** Who a number stands for, as far as this device has been told. */
export function knownPerson(eventId: string, uid: number) {
  const details = queryClient.getQueryData<EventDetails>(eventDetailsKey(eventId));
  const host = findHost(details?.event.consultants, uid);
  if (host) return { name: hostName(host), isHost: true };
  const subscribers = queryClient.getQueryData<Subscribers>(eventSubscribersKey(eventId));
  return { name: subscribers?.[uid]?.name, isHost: false };
}
