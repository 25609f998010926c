import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { TransferAppointmentManagementHOC } from '@/appointments/transfer/TransferAppointmentManagementHOC';
import { CommunityTabModal } from '@/community/intro/CommunityTabModal';
import { IsIos } from '@/foundation/constants';
import { type TabLabel, TabsLabel } from '@/foundation/navigation/tabs';
import { storage } from '@/foundation/storage';
import { isPhoneApp } from '@/platform/device';
import { hideSplash } from '@/platform/splash';
import { useNoLoginUser } from '@/server/account';
import { configureAxios } from '@/server/client';
import { NoUserLoginModal } from '@/sign-in/guest-prompt/NoUserLoginModal';
import { report } from '@/foundation/analytics';
import { shellEvents } from '@/foundation/analytics/events/shell';
import { store } from '@/foundation/store';
import { onOpenModalCommunity } from '@/foundation/store/slices/community';
import { onOpenModalNoUserLogin, setHomeTabClicked } from '@/foundation/store/slices/utils';
import { BottomTabsSettings } from './BottomTabsSettings';
import { MyTabBar } from './MyTabBar';
import { PatientSurvey } from './survey/PatientSurvey';
import { tabs } from './tabs';
import { TabScreen } from './TabScreen';

const Tab = createBottomTabNavigator();

/** After a language change from the menu tab the rebuilt interface opens there again, with new language headers. */
function chooseInitialTab() {
  if (storage.getString('navigateToMoreTab') !== 'true') return TabsLabel.HOME;
  configureAxios();
  return TabsLabel.MENU;
}

export default function HomeBottomTabs() {
  const [initialTab] = useState(chooseInitialTab);
  const isGuest = useNoLoginUser();
  useEffect(() => {
    hideSplash();
  }, []);
  return (
    <>
      {/* It floats over the tabs. */}
      {isGuest ? null : <PatientSurvey />}
      <Tab.Navigator
        initialRouteName={initialTab}
        backBehavior="initialRoute"
        // In a browser it comes before the screens in the code: by keyboard nobody would get past a whole page to it.
        screenOptions={{ headerShown: false, lazy: true, tabBarPosition: isPhoneApp ? 'bottom' : 'top' }}
        screenLayout={({ children }) => <TabScreen>{children}</TabScreen>}
        tabBar={(props) => <MyTabBar {...props} />}
      >
        {tabs.map(({ label, screen, initialParams }) => (
          <Tab.Screen
            key={label}
            name={label}
            component={screen}
            initialParams={initialParams}
            listeners={{
              tabPress: (event) => {
                if (!onTabPress(label)) event.preventDefault();
              },
            }}
          />
        ))}
      </Tab.Navigator>
      <TransferAppointmentManagementHOC />
      <CommunityTabModal />
      <BottomTabsSettings />
      {IsIos ? null : <NoUserLoginModal />}
    </>
  );
}

/** Every press is reported; true when the tab may open. */
function onTabPress(label: TabLabel): boolean {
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
