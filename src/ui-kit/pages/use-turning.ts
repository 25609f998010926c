import { useEffect, useState } from 'react';

/** As long as a page takes to slide in. */
const TURN = 300;

/** Whether a page is on its way. A tap that was meant for the one before must neither answer nor pass it. */
export function useTurning(index = 0) {
  const [arrived, setArrived] = useState<number>();
  useEffect(() => {
    const timer = setTimeout(() => setArrived(index), TURN);
    return () => clearTimeout(timer);
  }, [index]);
  return arrived !== index;
}
