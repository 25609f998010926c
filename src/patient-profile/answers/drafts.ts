import { useSyncExternalStore } from 'react';
import { store } from '@/foundation/store';
import { makeWatched } from '@/platform/watched';
import { type Fields } from '@/server/app-types';

/** What was answered in a questionnaire and isn't saved yet. */
type Draft = {
  answers: Fields;
  /** The page on which the patient was last. */
  page?: string;
};

const nothing: Draft = { answers: {} };

/** By questionnaire and person. They outlive the screen, never the patient's stay, and no device stores them. */
const drafts = makeWatched<Record<string, Draft>>({});

const patientId = () => store.getState().auth.user?.user?.id;
let patient = patientId();
store.subscribe(() => {
  if (patientId() === patient) return;
  patient = patientId();
  drafts.set({});
});

export const draftOf = (name: string) => drafts.get()[name] ?? nothing;
const change = (name: string, changes: Partial<Draft>) =>
  drafts.set({ ...drafts.get(), [name]: { ...draftOf(name), ...changes } });

export const noteAnswers = (name: string, answers: Fields) =>
  change(name, { answers: { ...draftOf(name).answers, ...answers } });

export const notePage = (name: string, page: string) => change(name, { page });

export const dropDraft = (name: string) => drafts.set({ ...drafts.get(), [name]: nothing });

export const useDraft = (name: string): Draft => useSyncExternalStore(drafts.watch, () => draftOf(name));
