import { useState } from 'react';
import { useAfter } from '@/foundation/here';

/** As long as a page takes to slide in. */
const TURN = 300;

/** Whether a page is on its way. A tap that was meant for the one before must neither answer nor pass it. */
export function useTurning(index = 0) {
  const [arrived, setArrived] = useState<number>();
  useAfter(TURN, () => setArrived(index), [index]);
  return arrived !== index;
}
