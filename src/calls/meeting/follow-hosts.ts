import { envConfig } from '@/foundation/env-config';
import { strings } from '@/foundation/strings';
import { mergeValue, onValue } from '@/platform/realtime';
import { writeAsPatient, signInToFirebase } from '@/server/realtime';
import { callNotice, showCallNotice } from '../session';
type Muting = { mutedAudio?: boolean; mutedVideo?: boolean };

type Doings = {
  onStatus: (status: string) => void;
  onRemoved: () => void;
  /** Answers whether the device has done it. */
  switchOff: (device: 'microphone' | 'camera') => Promise<boolean>;
};

const ORDERS = [
  { order: 'mutedAudio', device: 'microphone', text: 'mutedByConsultant' },
  { order: 'mutedVideo', device: 'camera', text: 'videoOffByConsultant' },
] as const;

const SHOWN_FOR = 3000;
/** Another notice that is shown already gets this long before it is replaced. */
const WAITS_FOR = 2500;

/** Does what the hosts of a meeting ask for, on whatever screen the patient is. */
export function followHosts(eventId: string, patientId: string, doings: Doings) {
  const mutingNode = `event-muted-patient/${eventId}/${patientId}`;
  /** The node goes on naming an order until the answer has arrived there. */
  const obeying = new Set<string>();
  const timers: ReturnType<typeof setTimeout>[] = [];

  function tell(message: string) {
    const show = () => showCallNotice({ message }, SHOWN_FOR);
    if (callNotice.get().show) timers.push(setTimeout(show, WAITS_FOR));
    else show();
  }

  async function obey({ order, device, text }: (typeof ORDERS)[number]) {
    if (obeying.has(order)) return;
    obeying.add(order);
    try {
      if (!(await doings.switchOff(device))) return;
      tell(strings[text]);
      await writeAsPatient(patientId, () => mergeValue(mutingNode, { [order]: false }));
    } catch {
      // It stands there still, and is followed again with the node's next value.
    } finally {
      obeying.delete(order);
    }
  }

  const stops = [
    followNode<string>(patientId, `event-groups/${eventId}/status`, (status) => {
      if (status) doings.onStatus(status);
    }),
    followNode(patientId, `${envConfig.EVENT_FIRED_PATIENTS_KEY}/${eventId}/${patientId}`, (moment) => {
      if (moment) doings.onRemoved();
    }),
    followNode<Muting>(patientId, mutingNode, (asked) => {
      for (const one of ORDERS) if (asked?.[one.order]) void obey(one);
    }),
  ];
  return () => {
    stops.forEach((stop) => stop());
    timers.forEach(clearTimeout);
  };
}

const TRIES_AGAIN_AFTER = 5000;

/** Follows a node of the patient's without any screen, until the returned function is called. */
function followNode<Value>(patientId: string, path: string, listener: (value: Value | null) => void) {
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let detach = () => {};
  const tryAgain = () => {
    if (!isOver) timer = setTimeout(() => void attach(), TRIES_AGAIN_AFTER);
  };
  async function attach() {
    try {
      await signInToFirebase(patientId);
      // After a refusal no value follows.
      if (!isOver) detach = onValue<Value>(path, listener, tryAgain);
    } catch {
      tryAgain();
    }
  }
  void attach();
  return () => {
    isOver = true;
    clearTimeout(timer);
    detach();
  };
}
