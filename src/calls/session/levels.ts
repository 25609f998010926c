import { makeMutable } from 'react-native-reanimated';
import { type PartyId } from '@/platform/call-engine';

/** Whom the numbers of a call stand for. */
export const CallUid = { consultant: 111, patient: 222, guest: 333, support: 444 } as const;

/** How loud everybody in a call is, 0 to 255. It changes too often for the store: only animations follow it. */
export const callLevels = {
  patient: makeMutable(0),
  consultant: makeMutable(0),
  guest: makeMutable(0),
  support: makeMutable(0),
};

/** The engine calls this device 0. */
const levelOf = (uid: PartyId) => {
  switch (uid) {
    case 0:
      return callLevels.patient;
    case CallUid.consultant:
      return callLevels.consultant;
    case CallUid.guest:
      return callLevels.guest;
    case CallUid.support:
      return callLevels.support;
    default:
      return undefined;
  }
};

export const setLevel = (uid: PartyId, level: number) => levelOf(uid)?.set(level);

export const silenceAll = () => Object.values(callLevels).forEach((level) => level.set(0));
