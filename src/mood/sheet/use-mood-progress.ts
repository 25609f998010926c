import { useEffect, useRef, useState } from 'react';
import { signedInPatient } from '@/foundation/here';
import { useUnsaved } from '@/foundation/unsaved';
import { leftMood, MOOD_PROGRESS, type MoodPage, type MoodProgress } from './left-mood';

function begin(): MoodProgress {
  const isFirstTime = !signedInPatient()?.isMoodOnboardingShown;
  return { isFirstTime, way: [isFirstTime ? 'welcome' : 'mood'], saved: {} };
}

/** Leads through the pages of the sheet, and keeps what has a record already over a reload. */
export function useMoodProgress(onClose: () => void) {
  const [progress, setProgress] = useState(() => leftMood() ?? begin());
  useUnsaved(MOOD_PROGRESS, progress.selectedMood && progress);

  const page = progress.way.at(-1)!;
  const inView = useRef<MoodPage>(undefined);
  useEffect(() => {
    inView.current = page;
    return () => {
      inView.current = undefined;
    };
  }, [page]);

  return {
    ...progress,
    page,
    change: (changes: Partial<MoodProgress>) => setProgress((before) => ({ ...before, ...changes })),
    /**
     * Goes on from a page, or closes the sheet where nothing follows. Replies come late: by then the patient
     * may have gone back, or closed the sheet and opened another one.
     */
    goOn(from: MoodPage, to: MoodPage | undefined) {
      if (inView.current !== from) return;
      if (to) setProgress((before) => ({ ...before, way: [...before.way, to] }));
      else onClose();
    },
    back() {
      if (progress.way.length === 1) onClose();
      else setProgress((before) => ({ ...before, way: before.way.slice(0, -1) }));
    },
  };
}
