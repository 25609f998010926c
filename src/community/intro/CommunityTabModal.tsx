import { useState } from 'react';
import { lazy } from '@/foundation/lazy';
import { useCommunitySelector } from '@/foundation/store/slices/community';

const JoinSheet = lazy(() => import('./JoinSheet'));

/** The invitation to the community, for patients who have no name there yet. It can open over any tab. */
export function CommunityTabModal() {
  const { isCommunityModalOpen = false } = useCommunitySelector();
  const [isWanted, setIsWanted] = useState(isCommunityModalOpen);
  if (isCommunityModalOpen && !isWanted) setIsWanted(true);
  return isWanted ? <JoinSheet /> : null;
}
