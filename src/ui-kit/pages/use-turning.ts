import { useState } from 'react';
import { useAfter } from '@/foundation/here';

/** Milliseconds that a page needs to slide in. */
const TURN = 300;

/** True while a page slides in. A tap was still meant for the page before, and must not count here. */
export function useTurning(index = 0) {
  const [arrived, setArrived] = useState<number>();
  useAfter(TURN, () => setArrived(index), [index]);
  return arrived !== index;
}
