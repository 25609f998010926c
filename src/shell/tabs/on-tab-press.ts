import { report } from '@/foundation/analytics';
import { shellEvents } from '@/foundation/analytics/events/shell';
import { type TabLabel, TabsLabel } from '@/foundation/navigation/tabs';
import { store } from '@/foundation/store';
import { onOpenModalCommunity } from '@/foundation/store/slices/community';
import { onOpenModalNoUserLogin, setHomeTabClicked } from '@/foundation/store/slices/utils';

/** Every press is reported; true when the tab may open. */
export function onTabPress(label: TabLabel): boolean {
  report(shellEvents.tabPressed, { label });
  if (label === TabsLabel.HOME) store.dispatch(setHomeTabClicked(true));
  if (label === TabsLabel.COMMUNITY) report(shellEvents.communityPressed);

  const { utils, community } = store.getState();
  const needsUser = label === TabsLabel.COMMUNITY || label === TabsLabel.APPOINTMENTS;
  if (needsUser && utils.noLoginUser) {
    store.dispatch(onOpenModalNoUserLogin({ isOpenModal: true }));
    return false;
  }
  if (label === TabsLabel.COMMUNITY && !community.hasCommunityUser) {
    store.dispatch(onOpenModalCommunity({ isOpenModal: true }));
    return false;
  }
  return true;
}
