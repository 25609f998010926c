import { useContext } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { CallContext } from '@/foundation/contexts';
import { type CallType } from '@/foundation/store/slices/call-appointment';
import { type MeetingParty } from '@/foundation/store/types';
import { type CallEngine } from '@/platform/call-engine';
import { type CallNotice } from './session';

/** 0 to 255, as loud as the party is right now. */
type Level = SharedValue<number>;

/** What the call's screen hands down to its parts. */
export type CallValues = {
  engine: CallEngine;
  /** Each party, once it was there. */
  patientUid: MeetingParty | undefined;
  consultantUid: MeetingParty | undefined;
  guestUid: MeetingParty | undefined;
  adminUid: MeetingParty | undefined;
  alert: CallNotice;
  setAlert: (alert: CallNotice) => void;
  /** Milliseconds; when the first other party joined. */
  callStartTime: number | null;
  endCall: () => Promise<void>;
  updatePeerIds: (uid: number, newValue: Omit<MeetingParty, 'uid'>) => void;
  patientAnimation: Level;
  guestAnimation: Level;
  consultantAnimation: Level;
  adminAnimation: Level;
  /** "video" while anybody sends a picture. */
  mode: CallType;
  micPermission: boolean;
  setMicPermission: (isGranted: boolean) => void;
  cameraPermission: boolean;
  setCameraPermission: (isGranted: boolean) => void;
  showPermissionModal: boolean;
  setShowPermissionModal: (show: boolean) => void;
  permissionType: 'mic' | 'camera';
  setPermissionType: (type: 'mic' | 'camera') => void;
  /** Customer service calls. */
  isFromAdmin: boolean;
  showTreatmentPlanCard: boolean;
  setShowTreatmentPlanCard: (show: boolean) => void;
};

declare module '@/foundation/contexts' {
  interface ContextValues {
    CallContext: CallValues;
  }
}

export const useCallContext = () => useContext(CallContext);
