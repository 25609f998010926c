import { useEffect } from 'react';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { useAppDispatch } from '@/foundation/store';
import { onOpenModalCommunity, useCommunitySelector } from '@/foundation/store/slices/community';

/** Holds the place of the introduction to the community. Until there is one, the tab opens without it. */
export function CommunityTabModal() {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { isCommunityModalOpen } = useCommunitySelector();
  useEffect(() => {
    if (!isCommunityModalOpen) return;
    dispatch(onOpenModalCommunity({ isOpenModal: false }));
    navigation.navigate('home-bottom-tabs', { screen: TabsLabel.COMMUNITY });
  }, [isCommunityModalOpen, dispatch, navigation]);
  return null;
}
