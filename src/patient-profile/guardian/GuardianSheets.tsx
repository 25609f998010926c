import { useState } from 'react';
import { useTimer } from '@/foundation/here';
import { EndorsementModal } from './EndorsementModal';
import { Uder18AgeModal } from './Uder18AgeModal';

interface GuardianSheetsProps {
  /** The family member whom the session is for; empty for the patient. */
  familyMember?: string;
  isStopped: boolean;
  setIsStopped: (isStopped: boolean) => void;
}

/** Under 18 a guardian is needed: first the notice, then the sheet that asks for one. */
export function GuardianSheets({ familyMember = '', isStopped, setIsStopped }: GuardianSheetsProps) {
  const [isAsking, setIsAsking] = useState(false);
  const timer = useTimer();
  const start = () => {
    setIsStopped(false);
    timer.start(() => setIsAsking(true), 500);
  };
  // The patient may have closed the sheet and pressed again before this comes, so the notice goes too.
  const end = () => {
    timer.stop();
    setIsStopped(false);
    setIsAsking(false);
  };
  return (
    <>
      <Uder18AgeModal appointment show={isStopped} onClose={() => setIsStopped(false)} onPress={start} />
      <EndorsementModal familyMember={familyMember} show={isAsking} onClose={end} />
    </>
  );
}
