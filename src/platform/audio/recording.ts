import { type RecordingStatus } from 'expo-audio';
import { type LocalFile } from '../files';
import { prepareSound } from './library';
import { finishFile, openRecorder } from './recorder';
import { isInCall, leaveTurn, takeTurn } from './turn';

export type RecordedSound = LocalFile & { duration: number };

/** The seconds so far, and the level in decibels: 0 is the loudest, silence lies far below. */
export type RecordingReport = { position: number; level: number };

export type RecordingListeners = {
  onReport?: (report: RecordingReport) => void;
  /** A call or a sound has ended the recording. What there is of it comes with `stop`. */
  onInterrupt?: () => void;
};

export type Recording = {
  /** Switches the microphone off and gives the file; nothing when it was too short to become one. */
  stop: () => Promise<RecordedSound | undefined>;
};

const REPORT_EVERY = 100;
const REFUSAL = 'Nothing is recorded during a call.';

/** Each recording has a file of its own. Rejects during a call and without the permission "microphone". */
export async function startRecording({ onReport, onInterrupt }: RecordingListeners = {}): Promise<Recording> {
  let recording: Recording | undefined;
  let isInterrupted = false;
  function interrupt() {
    isInterrupted = true;
    void recording?.stop();
    onInterrupt?.();
  }
  if (!takeTurn(interrupt)) throw new Error(REFUSAL);
  try {
    recording = await record(interrupt, onReport);
  } catch (error) {
    leaveTurn(interrupt);
    throw error;
  }
  if (isInterrupted) void recording.stop();
  return recording;
}

async function record(turn: () => void, onReport: RecordingListeners['onReport']): Promise<Recording> {
  await prepareSound({ records: true });
  if (isInCall()) throw new Error(REFUSAL);
  const recorder = await openRecorder();
  await recorder.prepareToRecordAsync();
  // The system can end a recording too, and only this report says whether there is a file.
  const outcome = new Promise<RecordingStatus>((resolve) => {
    recorder.addListener('recordingStatusUpdate', (status) => status.isFinished && resolve(status));
  });
  recorder.record();

  let duration = 0;
  function look() {
    const { durationMillis, metering, isRecording } = recorder.getStatus();
    if (!isRecording) return;
    duration = durationMillis / 1000;
    if (metering !== undefined) onReport?.({ position: duration, level: metering });
  }
  const timer = setInterval(look, REPORT_EVERY);

  async function end(): Promise<RecordedSound | undefined> {
    look();
    clearInterval(timer);
    const isNext = leaveTurn(turn);
    try {
      await recorder.stop();
      const { hasError, url } = await outcome;
      const file = hasError || !url ? undefined : await finishFile(url);
      return file && { ...file, duration };
    } catch {
      return undefined;
    } finally {
      // Sound stays quiet on iPhones for as long as recording is allowed; who took the turn sets it up alone.
      if (isNext) prepareSound().catch(() => {});
    }
  }
  let ended: ReturnType<typeof end> | undefined;
  return { stop: () => (ended ??= end()) };
}
