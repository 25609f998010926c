import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { type RecordedSound, type Recording, type RecordingReport, startRecording } from '@/platform/audio';
import { dropFile } from '@/platform/files';
import { barsOf } from './levels';

/** So many bars fit beside the clock. */
const LIVE = 46;

export type VoiceRecording = { file: RecordedSound; seconds: number; levels: number[] };

/**
 * Records from its first drawing. Leaving the screen or the app switches the microphone off, and so does a call. What
 * was recorded until then stays, and goes away with the recorder unless it is taken. `onNothing` hears when there is
 * no file.
 */
export function useRecorder(onNothing: () => void) {
  const [reports, setReports] = useState<RecordingReport[]>([]);
  const [recorded, setRecorded] = useState<VoiceRecording>();
  const levels = useRef<number[]>([]);
  const started = useRef<Promise<Recording>>(undefined);
  const isTaken = useRef(false);

  async function stop(): Promise<VoiceRecording | undefined> {
    const file = await started.current?.then((recording) => recording.stop()).catch(() => undefined);
    return file && { file, seconds: Math.round(file.duration), levels: barsOf(levels.current) };
  }
  const finish = async () => {
    const recording = await stop();
    if (recording) setRecorded(recording);
    else onNothing();
  };
  const end = useEffectEvent(() => void finish());
  const note = useEffectEvent((report: RecordingReport) => {
    levels.current.push(Math.round(report.level));
    setReports((last) => [...last.slice(1 - LIVE), report]);
  });

  useEffect(() => {
    let isGone = false;
    const recording = startRecording({
      onReport: (report) => !isGone && note(report),
      onInterrupt: () => !isGone && end(),
    });
    started.current = recording;
    recording.catch(() => !isGone && end());
    return () => {
      isGone = true;
      void recording
        .then(({ stop: finishNow }) => finishNow())
        .then((file) => file && !isTaken.current && dropFile(file))
        .catch(() => {});
    };
  }, []);

  const navigation = useNavigation();
  useEffect(() => {
    const unfollow = navigation.addListener('blur', () => end());
    const app = AppState.addEventListener('change', (state) => state === 'background' && end());
    return () => {
      unfollow();
      app.remove();
    };
  }, [navigation]);

  return {
    /** The newest ones. */
    reports,
    recorded,
    stop: finish,
    /** For whoever sends the recording; a second press gets nothing. */
    async take() {
      if (isTaken.current) return undefined;
      isTaken.current = true;
      const recording = await stop();
      if (!recording) onNothing();
      return recording;
    },
  };
}
