import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { WalletContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useUserId } from '@/server/account';
import { getTransactionById, type WalletTransaction } from '@/server/wallet';
import { Page } from '@/ui-kit/pages/PageRow';
import { EventsTabBar } from '@/ui-kit/tabs/EventsTabBar';
import { clipped } from '@/ui-kit/view/clipped';
import { TransactionsList } from '../transactions/TransactionsList';
import { WalletAmount, type WalletTab } from './WalletAmount';

const WalletTabs = createMaterialTopTabNavigator();

const walletTabs: WalletTab[] = ['balance', 'transaction', 'cashback'];

/** A push brings the id of a transaction that the patient should see. */
function useTransactionOfRoute() {
  const navigation = useRootNavigation();
  const { transaction } = useRouteParams<'walletPage'>();
  const { onItemPressed } = useContext(WalletContext);
  const open = useEffectEvent((item: WalletTransaction) => {
    onItemPressed(item);
    // Shown once: a connection that comes back must not open it again, nor over the page of a bank.
    navigation.setParams({ transaction: undefined } as never);
  });
  // A guest signs in first.
  const patientId = useUserId();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!transaction || !patientId || !isFocused) return undefined;
    let isOver = false;
    getTransactionById(transaction)
      .then((item) => isOver || open(item))
      .catch(() => {});
    return () => {
      isOver = true;
    };
  }, [transaction, patientId, isFocused]);
}

/** The total with the movements of money behind it. The first tab stands where reading begins. */
export function WalletTopTab() {
  const [activeScreen, setActiveScreen] = useState<WalletTab>('balance');
  const ordered = useRtl() ? walletTabs.toReversed() : walletTabs;
  useTransactionOfRoute();
  return (
    <>
      <WalletAmount activeScreen={activeScreen} />
      <WalletTabs.Navigator
        style={clipped}
        initialRouteName="balance"
        backBehavior="initialRoute"
        // It floats at the bottom, but keyboards and screen readers come to it before the lists.
        tabBarPosition="top"
        tabBar={(bar) => <EventsTabBar {...bar} />}
        screenOptions={{ sceneStyle: styles.page }}
        screenListeners={({ route }) => ({ focus: () => setActiveScreen(route.name as WalletTab) })}
      >
        {ordered.map((name) => (
          <WalletTabs.Screen key={name} name={name} options={{ title: strings[name] }}>
            {() => <TabPage kind={name} />}
          </WalletTabs.Screen>
        ))}
      </WalletTabs.Navigator>
    </>
  );
}

const TabPage = ({ kind }: { kind: WalletTab }) => (
  <Page isActive={useIsFocused()} isWide>
    <TransactionsList kind={kind} />
  </Page>
);

const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
