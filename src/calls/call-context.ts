import { useContext } from 'react';
import { CallContext } from '@/foundation/contexts';
import { type useCallData } from './call-screen/use-call-data';

/** What the call's screen hands down to its parts. */
export type CallValues = ReturnType<typeof useCallData> & {
  showTreatmentPlanCard: boolean;
  setShowTreatmentPlanCard: (show: boolean) => void;
};

declare module '@/foundation/contexts' {
  interface ContextValues {
    CallContext: CallValues;
  }
}

export const useCallContext = () => useContext(CallContext);
