import { useState } from 'react';

/** How far a patient has come in proving that they belong to a company or an organization. */
export type Progress<Step extends string> = {
  /** Of the company or organization. */
  id: string;
  step: Step;
  /** Where the last code went. */
  currentEmail: string;
  /** What was typed for it. */
  writtenEmail: string;
};

/**
 * Follows a patient through the steps of the sheet that stands open for the company or organization with this
 * id. A late reply changes nothing: the patient may be looking at another one by then, or have closed the
 * sheet, opened it again and gone further.
 */
export function useProgress<Step extends string>(
  id: string,
  steps: readonly [Step, ...Step[]],
  findLeft: () => Progress<Step> | undefined = () => undefined,
) {
  const beginning = { id, step: steps[0], currentEmail: '', writtenEmail: '' };
  const [progress, setProgress] = useState<Progress<Step>>(() => findLeft() ?? beginning);
  const change = (changes: Partial<Progress<Step>>) =>
    setProgress((now) => (now.id === id ? { ...now, ...changes } : now));
  return {
    progress,
    /** For a sheet that opens at this step, wherever the patient was before. */
    begin: (step = steps[0], known = progress) =>
      setProgress({ ...(known.id === id ? known : beginning), step }),
    setStep: (step: Step) => {
      // Only patients themselves go back, and always to the beginning.
      const mayFollow = (last: Step) => step === steps[0] || steps.indexOf(step) >= steps.indexOf(last);
      setProgress((now) => (now.id === id && mayFollow(now.step) ? { ...now, step } : now));
    },
    setCurrentEmail: (currentEmail: string, writtenEmail = currentEmail) =>
      change({ currentEmail, writtenEmail }),
  };
}
