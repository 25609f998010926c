import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { type Recording, type RecordingReport, startRecording } from '@/platform/audio';
import { dropFile } from '@/platform/files';
import { guardPage } from '@/platform/window';
import { isSessionEnding, watchSessionEnd } from '@/server/session/ending';
import { barsOf } from './bars';
import { keepRecording, keptRecording, useKeptRecording, type VoiceRecording } from './kept-recordings';

/** Seconds. A shorter recording was a slip of the finger. */
const SHORTEST = 0.5;

/** As many bars as fit beside the clock. */
const LIVE = 46;

/**
 * Records from its first drawing, unless the chat still has a recording. Leaving the screen or the app switches the
 * microphone off, and so does a call; what was recorded until then stays. `onNothing` hears when there is no file.
 */
export function useRecorder(chatId: string, onNothing: () => void) {
  const [reports, setReports] = useState<RecordingReport[]>([]);
  const recorded = useKeptRecording(chatId);
  const levels = useRef<number[]>([]);
  const started = useRef<Promise<Recording>>(undefined);
  /** Sent or thrown away. */
  const isOver = useRef(false);

  async function stop(): Promise<VoiceRecording | undefined> {
    const file = await started.current?.then((recording) => recording.stop()).catch(() => undefined);
    if (!file || file.duration >= SHORTEST) {
      return file && { file, seconds: Math.round(file.duration), levels: barsOf(levels.current) };
    }
    dropFile(file);
    return undefined;
  }
  const finish = async () => {
    if (recorded) return;
    const recording = await stop();
    if (isOver.current) return;
    if (recording) keepRecording(chatId, recording);
    else onNothing();
  };
  const end = useEffectEvent(() => void finish());
  const note = useEffectEvent((report: RecordingReport) => {
    levels.current.push(Math.round(report.level));
    setReports((last) => [...last.slice(1 - LIVE), report]);
  });
  const leave = useEffectEvent(async () => {
    const recording = await stop();
    if (recording && !isOver.current) keepRecording(chatId, recording);
  });

  useEffect(() => {
    if (keptRecording(chatId)) return;
    let isGone = false;
    const unguard = guardPage(() => true);
    const recording = startRecording({
      onReport: (report) => !isGone && note(report),
      onInterrupt: () => !isGone && end(),
    });
    started.current = recording;
    recording.catch(() => !isGone && end());
    return () => {
      isGone = true;
      unguard();
      void leave();
    };
  }, [chatId]);

  const throwAway = () => void take().then((recording) => recording && dropFile(recording.file));
  const forget = useEffectEvent(() => isSessionEnding() && throwAway());
  // The next patient on this device must not find it.
  useEffect(() => watchSessionEnd(() => forget()), []);

  const navigation = useNavigation();
  useEffect(() => {
    const unfollow = navigation.addListener('blur', () => end());
    const app = AppState.addEventListener('change', (state) => state === 'background' && end());
    return () => {
      unfollow();
      app.remove();
    };
  }, [navigation]);

  /** Gives the recording once, so that it isn't sent twice. */
  async function take() {
    if (isOver.current) return undefined;
    isOver.current = true;
    const recording = recorded ?? (await stop());
    keepRecording(chatId, undefined);
    return recording;
  }
  return {
    /** The newest ones. */
    reports,
    recorded,
    stop: finish,
    /** Ends the recording and gives it; a second press gets nothing. */
    async take() {
      const isFirst = !isOver.current;
      const recording = await take();
      if (isFirst && !recording) onNothing();
      return recording;
    },
    throwAway,
  };
}
