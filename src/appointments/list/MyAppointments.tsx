import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs';
import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { useUserId } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, useCustomInsets, useIsBigScreen } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { HalvioPlusSubscriptionContainer } from '@/membership/usage';
import { onValue } from '@/platform/realtime';
import { asNumber } from '@/server/app-types';
import {
  closedAppointmentsKey,
  type SessionRecord,
  upcomingAppointmentsKey,
  useMyAppointments,
} from '@/server/appointments';
import { extendResult, queryClient, useReadAgain } from '@/server/query';
import { useFirebaseListener } from '@/server/realtime';
import { useAwaited } from '@/shared/sessions/awaited';
import { DontWait } from '@/shared/sessions/DontWait';
import { VainWait } from '@/shared/sessions/VainWait';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { Page } from '@/ui-kit/pages/PageRow';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { EmptyComponent } from '@/ui-kit/states/EmptyComponent';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { AppTabBar } from '@/ui-kit/tabs/AppTabBar';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { VariantView } from '@/ui-kit/view/VariantView';
import { AppointmentItem, MyAppointmentsLoading, readAppointmentIcons } from '../card/AppointmentItem';
import { type CardActions, listPages, MyAppointmentsContext } from '../card/card-context';
import { SnackBar } from '../transfer/SnackBar';
import { AppointmentModals } from './AppointmentModals';

// This file is there before the patient opens the list.
readAppointmentIcons();

const Tab = createMaterialTopTabNavigator();

/** The patient's sessions: those to come and those that are over. */
export default function MyAppointments() {
  const { top, ongoingCallHeaderHeight } = useCustomInsets();
  const actions = useRef<CardActions>(null);
  const translateYModal = useSharedValue(0);
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <MyAppointmentsContext value={actions}>
      <AppStatusBar barStyle="light-content" />
      <RecedingPage behind={translateYModal} style={[styles.page, room]}>
        <MyAppointmentContainer />
      </RecedingPage>
      <AppointmentModals ref={actions} animatedValue={translateYModal} />
      <TransferNews />
    </MyAppointmentsContext>
  );
}

const MyAppointmentContainer = () => (
  <>
    <View style={styles.header}>
      <AppText size={26} weight="500" variant="WhiteBase" accessibilityRole="header" aria-level={1}>
        {strings.myAppointmets}
      </AppText>
    </View>
    <VariantView variant="WhiteSurface" style={styles.sheet}>
      <Awaited />
      <View style={styles.lists}>
        <MyAppointmentNavigator />
      </View>
    </VariantView>
  </>
);

/** Stands above the list, which a session that nobody took leaves, and which can't be seen without a connection. */
function Awaited() {
  const { vain, isWaiting } = useAwaited(useMyAppointments({ open: true }).data);
  if (vain) return <VainWait session={vain} />;
  return isWaiting ? (
    <View style={styles.dontWait}>
      <DontWait />
    </View>
  ) : null;
}

/** The two lists side by side. The sessions to come stand where reading begins. */
function MyAppointmentNavigator() {
  const rtl = useRtl();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  useLiveLists();
  const titles = { 'ongoing-tab': strings.ongoing, 'closed-tab': strings.ended };
  return (
    <>
      {/* It stays below the notice, so that the list is at the same place again afterwards. */}
      <Page isActive={isConnected} isWide>
        <Tab.Navigator
          style={clipped}
          initialRouteName="ongoing-tab"
          backBehavior="initialRoute"
          // It floats at the bottom, but keyboards and screen readers come to it before the lists.
          tabBarPosition="top"
          tabBar={(bar) => <MyAppointmentTabBar {...bar} />}
          screenOptions={{ sceneStyle: styles.scene }}
          screenListeners={({ route }) => ({
            focus: () => report(appointmentEvents.listShown, { isOngoing: route.name === 'ongoing-tab' }),
          })}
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

/** Reads the lists again when the service says that something has changed. */
function useLiveLists() {
  const userId = useUserId();
  useFirebaseListener(() => {
    if (!isKey(userId)) return undefined;
    const stopInstant = onValue<{ lastInstant?: unknown }>(`patient/${userId}`, (node) => {
      if (node?.lastInstant) void queryClient.invalidateQueries({ queryKey: upcomingAppointmentsKey() });
    });
    // The first value counts as well: the lists may have come long before it.
    const stopCounts = onValue(`PatientChatCount/${userId}`, () => {
      // A list that is being read brings the new count by itself.
      for (const queryKey of [upcomingAppointmentsKey(), closedAppointmentsKey()])
        void queryClient.invalidateQueries({ queryKey, fetchStatus: 'idle' });
    });
    return () => {
      stopInstant();
      stopCounts();
    };
  }, [userId]);
}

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

const ListPage = ({ open }: { open: boolean }) => (
  <Page isActive={useIsFocused()} isWide>
    <MyAppointmentHoc open={open} />
  </Page>
);

/** Room for the bar of tabs, which floats over the end of the list. */
const BAR = 88;

const renderItem = ({ item }: { item: SessionRecord }) => <AppointmentItem item={item} />;

/** The sessions that are still to come or running, or those that are over. */
function MyAppointmentHoc({ open }: { open: boolean }) {
  const appointments = useMyAppointments({ open });
  useReadAgain((open ? upcomingAppointmentsKey : closedAppointmentsKey)());
  const { isBigScreen } = useIsBigScreen();
  const ongoingAppointmentHeight = useOngoingAppointmentHeight();
  const problem = useSheet();
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y } }) => scrollY.set(y));
  // Without a message the patient would take the old list for a fresh one.
  const refresh = async () => {
    const { isError } = await appointments.refetch();
    if (isError) problem.open();
  };
  return (
    <>
      <HalvioPlusSubscriptionContainer withBorderRadius withMarginBottom scrollY={scrollY} />
      <PagedList
        animated
        inColumns
        hideIndicator
        room={BAR}
        pages={extendResult(appointments, { refresh })}
        renderItem={renderItem}
        lineStyle={styles.line}
        placeholder={<MyAppointmentsLoading />}
        empty={
          <EmptyComponent
            allApointmentsEmpty
            descrption={strings.noAppointment}
            onPress={() => navigate('main-clinic')}
          />
        }
        footer={
          <View style={styles.footer}>
            {appointments.isFetchingNextPage ? <MyAppointmentsLoading number={isBigScreen ? 2 : 1} /> : null}
          </View>
        }
        endingStyle={{ paddingBottom: ongoingAppointmentHeight }}
        contentContainerStyle={styles.list}
        onScroll={onScroll}
        scrollEventThrottle={16}
      />
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </>
  );
}

/** Comes after a booking with the consultant to whom a session was moved. */
function TransferNews() {
  const navigation = useNavigation();
  const { isTransferred } = (useRoute().params ?? {}) as { isTransferred?: boolean };
  if (!isTransferred) return null;
  // Otherwise the next transfer wouldn't be announced.
  const forget = () => navigation.setParams({ isTransferred: undefined } as never);
  return <SnackBar actionMessage="accepted" onOver={forget} />;
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#486DF6' },
  // 142 high, together with the usual status bar.
  header: { height: height(95), justifyContent: 'center', paddingHorizontal: across.edge },
  sheet: { flex: 1, borderTopLeftRadius: 24, borderTopRightRadius: 24, ...clipped },
  lists: { flex: 1 },
  dontWait: { padding: across.edge, paddingBottom: down.close },
  scene: { backgroundColor: 'transparent' },
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0, zIndex: 1 },
  list: { paddingHorizontal: across.edge, paddingTop: down.edge },
  line: { marginBottom: down.edge },
  footer: { minHeight: height(BAR), paddingBottom: height(BAR) },
});
