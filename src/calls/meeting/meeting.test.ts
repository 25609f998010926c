import { waitFor } from '@testing-library/react';
import { fakeEngine, tellEngine } from '@/calls/testing';
import { store } from '@/foundation/store';
import { type EventHost, meetingUid } from '@/server/events';
import { signedInService } from '@/server/testing';
import { endCall } from '../session';
import { startMeeting, switchInMeeting } from './meeting-session';
import { attendeesIn, hostsIn } from './people';

jest.mock('@/platform/call-engine', () => ({
  callEngine: jest.requireActual<typeof import('@/calls/testing')>('@/calls/testing').fakeEngine,
}));

/** Meets right now. */
const eventId = '231c697102f70e29252499ef';
const id = (end: string) => end.padStart(24, 'a');

const service = signedInService();
const slice = () => store.getState().eventMeeting;
const patientId = () => store.getState().auth.user!.user.id;
const own = () => slice().users[meetingUid(patientId())];

afterEach(endCall);

test('parties are known by the last 8 digits of their ids, and nobody passes for a member before the hosts are known', () => {
  const host = { _id: id('ffffffff') } as EventHost;
  const parties = {
    42: { uid: 42 },
    7: { uid: 7 },
    8: { uid: 8, isOffline: true },
    4294967295: { uid: 4294967295 },
  };
  const uids = (hosts: EventHost[] | undefined) =>
    attendeesIn(parties, hosts, meetingUid(id('0000002a'))).map(({ uid }) => uid);
  expect(uids(undefined)).toEqual([42]);
  expect(uids([host])).toEqual([7, 42]);
  expect(
    hostsIn(parties, [host, { _id: id('00000001') } as EventHost]).map(({ party }) => party?.uid),
  ).toEqual([4294967295, undefined]);
});

test('people who were there before are kept, and a host’s order holds once, without any screen', async () => {
  const entered = startMeeting({ eventId });
  await waitFor(() => expect(fakeEngine.channel()).toBe(eventId));
  tellEngine('partyJoined', 7);
  await entered;
  expect(slice().users[7]).toEqual({ uid: 7, isOffline: false });
  expect(own()).toMatchObject({ hasAudio: false });
  expect(await service.requests('api/events/attendees')).toMatchObject([{ body: { eventId } }]);

  const order = `event-muted-patient/${eventId}/${patientId()}`;
  await switchInMeeting('microphone', true);
  await service.consultant('muteInGroup', { eventId });
  await waitFor(async () => expect(await service.realtime.get(order)).toEqual({ mutedAudio: false }));
  expect(own()).toMatchObject({ hasAudio: false });
  await switchInMeeting('microphone', true);
  await service.consultant('muteInGroup', { eventId, sound: false, picture: true });
  await waitFor(async () => expect(await service.realtime.get(order)).toMatchObject({ mutedVideo: false }));
  expect(own()).toMatchObject({ hasAudio: true });
});

test.each(['removeFromGroup', 'endGroup'] as const)('after "%s" nobody goes on listening', async (act) => {
  await startMeeting({ eventId });
  await service.consultant(act, { eventId });
  await waitFor(() => expect(slice().eventId).toBeNull());
  expect(fakeEngine.channel()).toBeUndefined();
});
