import { onBackgroundMessage } from '../notices';
import { makeEvent } from '../notices/listeners';
import { callPushFrom } from './call-push';
import { ring, stopRinging } from './ringing';
import { type SystemCalls } from './types';

const answered = makeEvent<string>({ holds: true });
const ended = makeEvent<string>();

export function answer(id: string) {
  stopRinging(id);
  answered.tell(id);
}

export function decline(id: string) {
  stopRinging(id);
  ended.tell(id);
}

/** Opened when it is first needed, since it would keep a process alive that is no page, such as a test. */
let tabs: BroadcastChannel | undefined;
const openTabs = () => (tabs ??= new BroadcastChannel('halvio-calls'));

/** Pages that are behind others ring with a card of their own. They don't show calls that were answered. */
export const service: SystemCalls = {
  prepare: async () => 'ready',
  async openAccountSettings() {},
  onPush: (listener) =>
    onBackgroundMessage(({ data }) => {
      const push = callPushFrom(data);
      if (push) listener(push);
    }),
  onToken: () => () => {},
  show: ring,
  onAnswered: answered.listen,
  onEnded: ended.listen,
  onMuted: () => () => {},
  isMuted: () => false,
  setMuted() {},
  bringToFront: () => window.focus(),
  hideBehindLock() {},
  opened() {},
  end: stopRinging,
  endAll() {},
  tellSettled: (channelName) => openTabs().postMessage(channelName),
  onSettled(listener) {
    const hear = ({ data }: MessageEvent<string>) => listener(data);
    openTabs().addEventListener('message', hear);
    return () => openTabs().removeEventListener('message', hear);
  },
};
