import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '@/foundation/store';
import { onSetCommunityUser } from '@/foundation/store/slices/community';
import { communityStateOf, useCommunityUser } from '@/server/community';

/**
 * Waits until the server has said who the patient is in the community. An old member who is taken for a newcomer would
 * have to choose another name, and saving that would put it over everything they have ever written.
 */
export function useKnownProfile() {
  const dispatch = useAppDispatch();
  const { data, isError, isFetching, isPaused, refetch } = useCommunityUser();
  const [isKnown, setIsKnown] = useState(false);
  // What an earlier visit has left in the cache may be older than a profile that was made on another phone.
  if (!isKnown && data && !isError && !isFetching && !isPaused) setIsKnown(true);

  const beginWithSaved = useEffectEvent(() => {
    const state = data && communityStateOf(data);
    if (state) dispatch(onSetCommunityUser(state));
  });
  useEffect(() => {
    if (isKnown) beginWithSaved();
  }, [isKnown]);
  return { isKnown, hasFailed: isPaused || (isError && !isFetching), isOffline: isPaused, refetch };
}
