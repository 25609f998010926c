import { useEffect, useEffectEvent, useState } from 'react';
import { lazySheet } from '@/foundation/lazy';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { store, useAppDispatch } from '@/foundation/store';
import { onOpenModalCommunity, useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { isOnline } from '@/platform/network';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

const JoinSheet = lazySheet(() => import('./JoinSheet'));

/** The invitation to the community, for patients who have no name there yet. It can open over any tab. */
export function CommunityTabModal() {
  const { isCommunityModalOpen = false } = useCommunitySelector();
  const dispatch = useAppDispatch();
  const problem = useSheet<string>();
  const [hasArrived, setHasArrived] = useState(false);
  // Drawn without having arrived, the sheet would take all tabs with it.
  const giveUp = useEffectEvent(() => {
    dispatch(onOpenModalCommunity({ isOpenModal: false }));
    problem.open(isOnline() ? strings.someThingWentWrong : strings.makeSureYourConnected);
  });
  useEffect(() => {
    if (isCommunityModalOpen) JoinSheet.preload().then(() => setHasArrived(true), giveUp);
  }, [isCommunityModalOpen]);
  useMembersGoOn(isCommunityModalOpen);
  return (
    <>
      {hasArrived ? <JoinSheet /> : null}
      <ErrorWindow state={problem} />
    </>
  );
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
