import { useState } from 'react';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { Wheel } from '@/ui-kit/wheel/Wheel';
import { WheelWindow } from '@/ui-kit/wheel/WheelWindow';
import { jobOptions } from './policy-holder';

interface JobsModalProps {
  /** Of `useSheet`. Hosts draw the sheet while `visible` is set, so that each opening begins with what is chosen. */
  state: SheetState;
  /** Empty while nothing is chosen. */
  selectedJob: string;
  setSelectedJob: (job: string) => void;
}

/** What the patient does for a living. Nothing counts before the button is pressed. */
export function JobsModal({ state, selectedJob, setSelectedJob }: JobsModalProps) {
  const [index, setIndex] = useState(() =>
    Math.max(
      0,
      jobOptions.findIndex(({ value }) => value === selectedJob),
    ),
  );
  const choose = () => {
    setSelectedJob(jobOptions[index]!.value);
    state.onClose();
  };
  return (
    <Sheet
      hasWheel
      state={state}
      title={strings.selectOccupation}
      action={<ActionButton btnText={strings.set2} onPress={choose} />}
    >
      <WheelWindow>
        <Wheel
          label={strings.occupation}
          items={jobOptions.map(({ label }) => localText(label))}
          index={index}
          onChoose={setIndex}
        />
      </WheelWindow>
    </Sheet>
  );
}
