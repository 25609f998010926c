import { useState } from 'react';

/**
 * For a sheet that only knows whether its host wants it open: whether to draw it, which stays set while it slides
 * out. The second value is called once it has gone. Hosts with a state of their own use `useModalState`.
 */
export function useDrawn(show: boolean) {
  const [isDrawn, setIsDrawn] = useState(show);
  if (show && !isDrawn) setIsDrawn(true);
  return [isDrawn, () => setIsDrawn(false)] as const;
}
