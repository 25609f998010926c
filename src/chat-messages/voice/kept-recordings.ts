import { useSyncExternalStore } from 'react';
import { keepUnsaved, leftUnsaved, inFiles } from '@/foundation/unsaved';
import { type RecordedSound } from '@/platform/audio';
import { isPhoneApp } from '@/platform/device';
import { presentAddress } from '@/platform/files';
import { makeWatched } from '@/platform/watched';
import { guardPage } from '@/platform/window';
import { isSessionEnding, watchSessionEnd } from '@/server/session/ending';

export type VoiceRecording = { file: RecordedSound; seconds: number; levels: number[] };

/** What was recorded in a chat and neither sent nor thrown away: the way back may have been a slip. */
const recordings = makeWatched(
  leftUnsaved<Partial<Record<string, VoiceRecording>>>(inFiles.voiceNotes) ?? {},
);
for (const left of Object.values(recordings.get())) {
  if (left) left.file.uri = presentAddress(left.file.uri);
}
// A browser's files end with the page.
if (isPhoneApp) recordings.watch(() => keepUnsaved(inFiles.voiceNotes, recordings.get()));
else guardPage(() => Object.values(recordings.get()).some(Boolean));

watchSessionEnd(() => {
  if (isSessionEnding()) recordings.set({});
});

export const keptRecording = (chatId: string) => recordings.get()[chatId];
export const keepRecording = (chatId: string, recording: VoiceRecording | undefined) =>
  recordings.set({ ...recordings.get(), [chatId]: recording });

export const useKeptRecording = (chatId: string) =>
  useSyncExternalStore(recordings.watch, () => keptRecording(chatId));
