import { type PushClick, type SinkName } from './types';

export type SinkCall = { sink: SinkName; operation: string; arguments: unknown[] };

/** A page that stays open for days must not grow with every event. */
const KEPT = 2000;

let recording = __DEV__;
const pushClickListeners = new Set<(data: PushClick) => void>();

/** What the app told its outside services, for tests and for a developer's console. */
export const recorder = {
  calls: [] as SinkCall[],
  clear() {
    recorder.calls.length = 0;
  },
  /** Acts as if the patient had tapped a push of the engagement service. */
  clickPush(data: PushClick) {
    pushClickListeners.forEach((listener) => listener(data));
  },
};

export function record(sink: SinkName, operation: string, args: unknown[]) {
  if (!recording) return;
  recorder.calls.push({ sink, operation, arguments: args });
  if (recorder.calls.length > KEPT) recorder.calls.splice(0, recorder.calls.length - KEPT);
}

export function onRecordedPushClick(listener: (data: PushClick) => void) {
  pushClickListeners.add(listener);
  return () => {
    pushClickListeners.delete(listener);
  };
}

/** For local builds only: keeps what the sinks are told and hands it to the page as `halvioRecorder`. */
export function exposeRecorder() {
  recording = true;
  Object.assign(globalThis, { halvioRecorder: recorder });
}
