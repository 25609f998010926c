import { pause } from '@/foundation/here';
import { readOnce, setValue } from '@/platform/realtime';
import { signInToFirebase } from '@/server/realtime';

type TourFlow = 'FLOW_A' | 'FLOW_B';

const SWITCH = 'isNextNewUserHaveTourGuide';

/** The profile is accepted by now and the patient waits: the tour is not worth more of their time. */
const WAITS_FOR = 3000;

async function readSwitch(patientId: string) {
  await signInToFirebase(patientId);
  return (await readOnce<{ value?: boolean }>(SWITCH))?.value === true;
}

/**
 * Every other new patient is shown around the home tab: each one turns the switch over for the next. A database
 * that doesn't answer in time is left alone.
 */
export async function chooseHomeTour(patientId: string): Promise<TourFlow> {
  const isOn = await Promise.race([readSwitch(patientId).catch(() => undefined), pause(WAITS_FOR)]);
  if (isOn === undefined) return 'FLOW_B';
  setValue(SWITCH, { value: !isOn }).catch(() => {});
  return isOn ? 'FLOW_A' : 'FLOW_B';
}
