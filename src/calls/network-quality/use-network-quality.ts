import { useEffect, useState } from 'react';
import { callEngine } from '@/platform/call-engine';
import { qualityOf, UNMEASURED } from './quality';

/** How well the own sound and picture get out. While the microphone is off it stays as it was. */
export function useNetworkQuality(isLive: boolean) {
  const [shown, setShown] = useState(UNMEASURED);
  useEffect(() => {
    if (!isLive) return undefined;
    return callEngine.listen({
      uplink(uplink) {
        const next = qualityOf(uplink);
        setShown((current) => (next.quality === current.quality ? current : next));
      },
    });
  }, [isLive]);
  return shown;
}
