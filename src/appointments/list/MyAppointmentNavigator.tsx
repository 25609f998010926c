import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { useRtl } from '@/foundation/language';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { asNumber } from '@/server/app-types';
import { closedAppointmentsKey, upcomingAppointmentsKey } from '@/server/appointments';
import { queryClient } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';
import { Page } from '@/ui-kit/pages/PageRow';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { AppTabBar } from '@/ui-kit/tabs/AppTabBar';
import { clipped } from '@/ui-kit/view/clipped';
import { listPages } from './is-list-in-front';
import { MyAppointmentHoc } from './MyAppointmentHoc';

const Tab = createMaterialTopTabNavigator();

/** Reads the lists again when the service says that something has changed. */
function useLiveLists() {
  const userId = useUserId();
  useFirebaseListener(() => {
    if (!isKey(userId)) return undefined;
    const stopInstant = onValue<{ lastInstant?: unknown }>(`patient/${userId}`, (node) => {
      if (node?.lastInstant) void queryClient.invalidateQueries({ queryKey: upcomingAppointmentsKey() });
    });
    // The first value comes with the lists, which hold the same counts.
    let isKnown = false;
    const stopCounts = onValue(`PatientChatCount/${userId}`, () => {
      const isChange = isKnown;
      isKnown = true;
      if (!isChange) return;
      // What is being read holds the new count already.
      for (const queryKey of [upcomingAppointmentsKey(), closedAppointmentsKey()])
        void queryClient.invalidateQueries({ queryKey, fetchStatus: 'idle' });
    });
    return () => {
      stopInstant();
      stopCounts();
    };
  }, [userId]);
}

function showList(isOngoing: boolean) {
  report(appointmentEvents.listShown, { isOngoing });
  // The lists stay as they are while the patient is somewhere else, where time passes and sessions are booked.
  const queryKey = isOngoing ? upcomingAppointmentsKey() : closedAppointmentsKey();
  void queryClient.refetchQueries({ queryKey, stale: true, fetchStatus: 'idle' });
}

/** The two lists side by side. The sessions to come stand where reading begins. */
export function MyAppointmentNavigator() {
  const rtl = useRtl();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  useLiveLists();
  const titles = { 'ongoing-tab': strings.ongoing, 'closed-tab': strings.ended };
  return (
    <>
      {/* It stays below the notice: whoever was reading finds the same list at the same place again. */}
      <Page isActive={isConnected} isWide>
        <Tab.Navigator
          style={clipped}
          initialRouteName="ongoing-tab"
          backBehavior="initialRoute"
          // It floats at the bottom, but keyboards and screen readers come to it before the lists.
          tabBarPosition="top"
          tabBar={(bar) => <MyAppointmentTabBar {...bar} />}
          screenOptions={{ sceneStyle: styles.page }}
          screenListeners={({ route }) => ({ focus: () => showList(route.name === 'ongoing-tab') })}
        >
          {(rtl ? listPages.toReversed() : listPages).map((name) => (
            <Tab.Screen key={name} name={name} options={{ title: titles[name] }}>
              {() => <ListPage open={name === 'ongoing-tab'} />}
            </Tab.Screen>
          ))}
        </Tab.Navigator>
      </Page>
      {isConnected ? null : (
        <View style={StyleSheet.absoluteFill}>
          <NoInternet />
        </View>
      )}
    </>
  );
}

const ListPage = ({ open }: { open: boolean }) => (
  <Page isActive={useIsFocused()} isWide>
    <MyAppointmentHoc open={open} />
  </Page>
);

/** Says for each list how many messages wait in its chats. */
function MyAppointmentTabBar(bar: MaterialTopTabBarProps) {
  const userId = useUserId();
  const [unreadMessagesCount, setCounts] = useState({ 'ongoing-tab': 0, 'closed-tab': 0 });
  useFirebaseListener(() => {
    if (!isKey(userId)) return undefined;
    return onValue<{ opened?: unknown; closed?: unknown }>(`AllPatientChatCount/${userId}`, (node) =>
      setCounts({ 'ongoing-tab': asNumber(node?.opened), 'closed-tab': asNumber(node?.closed) }),
    );
  }, [userId]);
  return (
    <View pointerEvents="box-none" style={styles.bar}>
      <AppTabBar {...bar} unreadMessagesCount={unreadMessagesCount} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: 'transparent' },
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0, zIndex: 1 },
});
