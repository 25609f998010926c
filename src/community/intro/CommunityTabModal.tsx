import { useEffect, useState } from 'react';
import { lazySheet } from '@/foundation/lazy';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { store } from '@/foundation/store';
import { useCommunitySelector } from '@/foundation/store/slices/community';

const JoinSheet = lazySheet(() => import('./JoinSheet'));

/** The invitation to the community, for patients who have no name there yet. It can open over any tab. */
export function CommunityTabModal() {
  const { isCommunityModalOpen = false } = useCommunitySelector();
  const [isWanted, setIsWanted] = useState(isCommunityModalOpen);
  if (isCommunityModalOpen && !isWanted) setIsWanted(true);
  useMembersGoOn(isCommunityModalOpen);
  return isWanted ? <JoinSheet /> : null;
}

/** An old member on a new phone is invited too, until the profile has arrived. It closes the sheet and lets them in. */
function useMembersGoOn(isOpen: boolean) {
  const navigation = useRootNavigation();
  useEffect(() => {
    const isMember = () => store.getState().community.hasCommunityUser;
    if (!isOpen || isMember()) return;
    return () => {
      if (isMember() && navigation.isFocused()) {
        navigation.navigate('home-bottom-tabs', { screen: TabsLabel.COMMUNITY });
      }
    };
  }, [isOpen, navigation]);
}
