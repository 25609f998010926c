import { type LocalFile } from '../files';
import { openRecorder } from './recorder';
import { type Recorder, type RecordingReport } from './types';
import { leaveTurn, takeTurn } from './turn';

export type RecordedSound = LocalFile & { duration: number };

export type RecordingListeners = {
  /** Ten times a second. */
  onReport?: (report: RecordingReport) => void;
  /** A call or a sound has ended the recording. `stop` still gives what there is of it. */
  onInterrupt?: () => void;
};

export type Recording = {
  /** Switches the microphone off and gives the file; nothing when it was too short to become one. */
  stop: () => Promise<RecordedSound | undefined>;
};

const REPORT_EVERY = 100;

/**
 * Records into a file of its own. Rejects during a call and without the permission "microphone". If the
 * screen is left before the recording has begun, the caller stops it as soon as it is there.
 */
export async function startRecording(listeners: RecordingListeners = {}): Promise<Recording> {
  let recording: Recording | undefined;
  let isInterrupted = false;
  function interrupt() {
    isInterrupted = true;
    void recording?.stop();
    listeners.onInterrupt?.();
  }
  if (!takeTurn(interrupt)) throw new Error('Nothing is recorded during a call.');
  try {
    recording = follow(await openRecorder(), interrupt, listeners.onReport);
  } catch (error) {
    leaveTurn(interrupt);
    throw error;
  }
  if (isInterrupted) void recording.stop();
  return recording;
}

function follow(recorder: Recorder, turn: () => void, onReport: RecordingListeners['onReport']): Recording {
  let duration = 0;
  function look() {
    const report = recorder.look();
    if (!report) return;
    duration = report.position;
    onReport?.(report);
  }
  const timer = setInterval(look, REPORT_EVERY);

  async function end(): Promise<RecordedSound | undefined> {
    clearInterval(timer);
    look();
    leaveTurn(turn);
    const file = await recorder.stop().catch(() => undefined);
    return file && { ...file, duration };
  }
  let ended: ReturnType<typeof end> | undefined;
  return { stop: () => (ended ??= end()) };
}
