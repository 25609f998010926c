import { isRealDevice } from '@/platform/device';
import { type EventProperties, sessionRecording } from '@/platform/sinks';
import { type RecordedPage, type RecordingEvent, type RecordingTag } from './event-names';

let isRecording = false;

export const sessionRecorder = {
  restart() {
    isRecording = true;
    sessionRecording.restart();
  },
  shutdown() {
    isRecording = false;
    sessionRecording.shutdown();
  },
  identify: sessionRecording.identify,
  event: (name: RecordingEvent, properties: EventProperties = {}) => sessionRecording.event(name, properties),
  getCurrentSessionURL: sessionRecording.getCurrentSessionURL,
};

/** A stay on one screen, as recordings can be searched for it. Screens use `recordPage`. */
export class FSPage {
  private static made = 0;
  private readonly id = (FSPage.made += 1);

  constructor(
    private readonly name: RecordedPage,
    private readonly properties: EventProperties = {},
  ) {}

  start() {
    sessionRecording.startPage(this.id, this.name, this.properties);
  }

  end() {
    sessionRecording.endPage(this.id);
  }
}

type RecordedUser = { id: string; name?: string };

/** Emulators are never recorded. Callers ask the app setting `enableFullStory` first. */
export function startSessionRecording({ id, name }: RecordedUser) {
  if (!isRealDevice) return false;
  sessionRecorder.restart();
  sessionRecorder.identify(id, { displayName: name });
  return true;
}

/**
 * Records one action from its beginning: its events are sent once the recorder knows the recording's address,
 * which takes it some seconds. A recording that is shut down before that gets none.
 */
export async function recordAction(user: RecordedUser, sendEvents: () => void) {
  if (!startSessionRecording(user)) return;
  while (isRecording) {
    if (await sessionRecorder.getCurrentSessionURL()) {
      sendEvents();
      return;
    }
    await new Promise((resolve) => setTimeout(resolve, 1000));
  }
}

/** Names a pressable element in recordings: spread it into the element's properties. */
export const recordedAs = (tag: RecordingTag): object => ({ fsTagName: tag, dataSet: { fsElement: tag } });

/**
 * Keeps what an element shows out of recordings: spread it into fields that hold personal data. A phone would leave out
 * a view that only lays others out, and its mark with it.
 */
export const hiddenFromRecordings: object = {
  fsClass: 'fs-mask',
  dataSet: { fsClass: 'fs-mask' },
  collapsable: false,
};
