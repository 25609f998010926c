import {
  AdjustEvents,
  AnalyticsLogEvent,
  sessionRecorder,
  SetAnalyticsLogEvent,
  webengage,
} from '@/foundation/analytics';
import { type TabLabel, TabsLabel } from '@/foundation/navigation/tabs';
import { store } from '@/foundation/store';
import { onOpenModalCommunity } from '@/foundation/store/slices/community';
import { onOpenModalNoUserLogin, setHomeTabClicked } from '@/foundation/store/slices/utils';

function reportPress(label: TabLabel) {
  webengage.track('Bottom Menu Clicked', { 'Menu Name': label });
  sessionRecorder.event('Bottom Menu Clicked', { Menu_Name: label });
  SetAnalyticsLogEvent(AnalyticsLogEvent.bottom_menu_clicked, { 'Menu Name': label });
  AdjustEvents.Bottom_Menu_Clicked({ 'Menu Name': label });
}

function reportCommunityPress() {
  AdjustEvents.halvio_community_clicked();
  webengage.track('Community Clicked');
  sessionRecorder.event('Community Clicked');
  SetAnalyticsLogEvent(AnalyticsLogEvent.community_clicked);
}

/** Every press is reported; true when the tab may open. */
export function onTabPress(label: TabLabel): boolean {
  reportPress(label);
  if (label === TabsLabel.HOME) store.dispatch(setHomeTabClicked(true));
  if (label === TabsLabel.COMMUNITY) reportCommunityPress();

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
