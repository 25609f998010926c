import { useState } from 'react';
import { rememberPlace } from '@/foundation/here';
import { chooseHalvioPlusFlow } from '@/server/membership';

/** Chooses the patient's landing page and leads there, unless they have gone on meanwhile. */
export function useOpenPlus(lead: (page: { halvioPlusFlow: string }) => void) {
  const [isBusy, setIsBusy] = useState(false);
  const open = async () => {
    if (isBusy) return;
    setIsBusy(true);
    const isStillHere = rememberPlace();
    const halvioPlusFlow = await chooseHalvioPlusFlow();
    setIsBusy(false);
    if (isStillHere()) lead({ halvioPlusFlow });
  };
  return { isBusy, open: () => void open() };
}
