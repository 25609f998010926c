import { type CallEngine, type CallListeners } from '@/platform/call-engine';

const listeners = new Set<CallListeners>();
let channel: string | undefined;

/**
 * An engine without microphone and network:
 *
 *   jest.mock('@/platform/call-engine', () => ({ callEngine: jest.requireActual('@/calls/testing').fakeEngine }));
 */
export const fakeEngine: CallEngine = {
  channel: () => channel,
  async join(joining) {
    if (channel) return false;
    channel = joining.channel;
    return true;
  },
  async leave() {
    listeners.clear();
    channel = undefined;
  },
  listen(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  setMicrophone: async () => true,
  setCamera: async () => true,
  setLoudspeaker: async () => true,
  isLoudspeakerOn: () => true,
};

/** Lets something happen in the channel that is held. */
export const tellEngine = <Name extends keyof CallListeners>(
  name: Name,
  ...news: Parameters<NonNullable<CallListeners[Name]>>
) =>
  listeners.forEach((listener) => (listener[name] as ((...news: unknown[]) => void) | undefined)?.(...news));
