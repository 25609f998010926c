import { pause } from '@/foundation/here';
import { readOnce, setValue } from '@/platform/realtime';
import { signInToFirebase } from '@/server/realtime';

type TourFlow = 'FLOW_A' | 'FLOW_B';

const SWITCH = 'isNextNewUserHaveTourGuide';

/** Milliseconds. The profile is accepted by now, and the patient mustn't wait longer just for the tour. */
const WAITS_FOR = 3000;

async function readSwitch(patientId: string) {
  await signInToFirebase(patientId);
  return (await readOnce<{ value?: boolean }>(SWITCH))?.value === true;
}

/**
 * Shows every second new patient around the home tab: each one changes the switch for the next. If the
 * database doesn't answer in time, the switch stays.
 */
export async function chooseHomeTour(patientId: string): Promise<TourFlow> {
  const isOn = await Promise.race([readSwitch(patientId).catch(() => undefined), pause(WAITS_FOR)]);
  if (isOn === undefined) return 'FLOW_B';
  setValue(SWITCH, { value: !isOn }).catch(() => {});
  return isOn ? 'FLOW_A' : 'FLOW_B';
}
