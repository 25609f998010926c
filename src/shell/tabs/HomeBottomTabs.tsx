import { type BottomTabNavigationProp, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TransferAppointmentManagementHOC } from '@/appointments/transfer/TransferAppointmentManagementHOC';
import { CommunityTabModal } from '@/community/intro/CommunityTabModal';
import { report } from '@/foundation/analytics';
import { shellEvents } from '@/foundation/analytics/events/shell';
import { IsIos } from '@/foundation/constants';
import { envConfig } from '@/foundation/env-config';
import { DEEP_LINKING_SCREENS } from '@/foundation/navigation/deep-linking-screens';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type TabLabel, TabsLabel } from '@/foundation/navigation/tabs';
import { storage } from '@/foundation/storage';
import { store, useAppDispatch } from '@/foundation/store';
import { onOpenModalCommunity } from '@/foundation/store/slices/community';
import {
  onOpenModalNoUserLogin,
  setDeepLinkingScreen,
  setHomeTabClicked,
  useStoredUtils,
} from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { installedVersion, isPhoneApp } from '@/platform/device';
import { hideSplash } from '@/platform/splash';
import { useAppSettings, useNoLoginUser } from '@/server/account';
import { configureAxios } from '@/server/client';
import { useGetFamilyMembers } from '@/server/family';
import { NoUserLoginModal } from '@/sign-in/guest-prompt/NoUserLoginModal';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { useOutOfReach } from '@/ui-kit/view/out-of-reach';
import { covered, skipsCovered } from '../navigation/covered';
import { ScreenBoundary } from '../navigation/ScreenBoundary';
import { MyTabBar } from './MyTabBar';
import { PatientSurvey } from './survey/PatientSurvey';
import { tabs } from './tabs';

const Tab = createBottomTabNavigator();

/** After a change of language in the menu, the app opens there again, with new language headers. */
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
      {/* Floats over the tabs. */}
      {isGuest ? null : <PatientSurvey />}
      <Tab.Navigator
        initialRouteName={initialTab}
        backBehavior="initialRoute"
        // Comes first in a browser's code, or the keyboard would reach it only after the whole page.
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
            // The home is always drawn: only it follows links, even if a change of language opens the menu.
            options={{ lazy: label !== TabsLabel.HOME }}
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

/** Reports every press. True if the tab may open. */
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

/**
 * The frame around the screen of each tab. In a browser the tabs lie on top of each other, and the keyboard
 * would reach the covered ones too.
 */
function TabScreen({ children }: { children: ReactNode }) {
  const { name } = useRoute();
  const isCovered = !useIsChosen() && !isPhoneApp;
  const tab = useOutOfReach(isCovered && !skipsCovered());
  usePageTitle(strings[name as TabLabel]);
  return (
    <View ref={tab} style={[styles.screen, isCovered && covered]}>
      <ScreenBoundary>{children}</ScreenBoundary>
    </View>
  );
}

type Tabs = BottomTabNavigationProp<Record<string, undefined>>;

const chosenIn = ({ routes, index }: ReturnType<Tabs['getState']>) => routes[index]?.key;

/** Whether this tab is in front. The navigator's event also comes for a tab that was opened by its route. */
function useIsChosen() {
  const { key } = useRoute();
  const navigation = useNavigation<Tabs>();
  const [isChosen, setIsChosen] = useState(() => chosenIn(navigation.getState()) === key);
  useEffect(
    () => navigation.addListener('state', ({ data }) => setIsChosen(chosenIn(data.state) === key)),
    [navigation, key],
  );
  return isChosen;
}

/** Draws nothing. Opens the update screen for a defective version, and the community for its link. */
function BottomTabsSettings() {
  const navigation = useRootNavigation();
  const { key: source } = useRoute();
  const dispatch = useAppDispatch();
  const { deepLinkingScreen } = useStoredUtils();
  const { data: settings } = useAppSettings();
  useGetFamilyMembers();

  const text = settings?.forceUpdateText;
  const isDefective = Boolean(
    settings?.forceUpdate && text && settings.defectVersions?.includes(installedVersion),
  );
  useEffect(() => {
    if (!isDefective) return;
    const update = StackActions.replace('force-update-screen', { storeUrl: envConfig.STORE_LINK, text });
    // Without source and target this would replace the screen in front, and leave the tabs below it.
    navigation.dispatch(({ key: target }) => ({ ...update, source, target }));
  }, [isDefective, navigation, source, text]);

  useEffect(() => {
    if (isDefective || deepLinkingScreen !== DEEP_LINKING_SCREENS.all_community) return;
    // The link may have waited for the way in. Tabs that are just being drawn would go back to their first state.
    const timer = setTimeout(() => {
      navigation.navigate('home-bottom-tabs', { screen: TabsLabel.COMMUNITY });
      dispatch(setDeepLinkingScreen(''));
    });
    return () => clearTimeout(timer);
  }, [deepLinkingScreen, dispatch, isDefective, navigation]);

  return null;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
