import { envConfig } from '@/foundation/env-config';
import { strings } from '@/foundation/strings';
import { mergeValue } from '@/platform/realtime';
import { writeAsPatient } from '@/server/realtime';
import { callNotice, showCallNotice } from '../session';
import { followNode } from './follow-node';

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
/** Whoever reads another notice is given this long. */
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
