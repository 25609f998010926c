import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useDeferredValue, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useUserId } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets, fontSize, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import {
  type WalletTransaction,
  getTransactionById,
  useCashBack,
  useTransactions,
  useWallet,
} from '@/server/wallet';
import { withAccount } from '@/shared/guest-step';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ElevationStyle } from '@/ui-kit/icons/elevation';
import { sarIcon } from '@/ui-kit/icons/money';
import { Page } from '@/ui-kit/pages/PageRow';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { EventsTabBar } from '@/ui-kit/tabs/EventsTabBar';
import { AnimatedNumber } from '@/ui-kit/text/AnimatedNumber';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { readAs, unread } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { WalletPaymentInfoModal } from '../details/WalletPaymentInfoModal';
import { walletAmountActionsSendIcon, walletAmountActionsTopUpIcon } from '../icons';
import { TransactionsList } from '../transactions/TransactionsList';
import { useWalletContext, WalletContext } from '../wallet-context';

/** The patient's money: how much there is, and all that has come and gone. */
export default function WalletPage() {
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const isConnected = useAppSelector((state) => state.network.isConnected);
  const details = useSheet<WalletTransaction>();
  const translateYModal = useSharedValue(0);
  // An old notice can bring a guest here.
  useEffect(() => withAccount(() => {}), []);
  // During a call its bar lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <>
      <AppStatusBar barStyle={details.show ? 'light-content' : 'dark-content'} />
      <RecedingPage behind={translateYModal} style={[room, { paddingBottom: bottom }]}>
        <WalletLinearGradient outer />
        <AppHeader title={strings.wallet} hideBorder />
        <WalletContext value={{ onItemPressed: details.open }}>
          {isConnected ? <WalletTopTab /> : <NoInternet />}
        </WalletContext>
      </RecedingPage>
      <WalletPaymentInfoModal state={details} translateYModal={translateYModal} />
    </>
  );
}

const WalletTabs = createMaterialTopTabNavigator();

type WalletTab = 'balance' | 'transaction' | 'cashback';

const walletTabs: WalletTab[] = ['balance', 'transaction', 'cashback'];

/** Opens the transaction whose id a push has brought. */
function useTransactionOfRoute() {
  const { onItemPressed } = useWalletContext();
  const navigation = useRootNavigation();
  const { transaction } = useRouteParams<'walletPage'>();
  const open = useEffectEvent((item: WalletTransaction) => {
    onItemPressed(item);
    // Removed once shown: it must not open again when the connection comes back, or over a bank's page.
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

/** The total, and below it the movements of money. The first tab stands where reading begins. */
function WalletTopTab() {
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
        // The bar floats at the bottom, but keys and screen readers reach it before the lists.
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

function useTotalOf(tab: WalletTab) {
  const balance = useWallet();
  const cashback = useCashBack();
  const transactions = useTransactions('transaction');
  if (tab === 'balance') return balance;
  if (tab === 'cashback') return cashback;
  const { total, isLoading } = transactions;
  return { data: typeof total === 'number' ? total : undefined, isLoading };
}

const written = (total: number) => total.toLocaleString('en-US', { maximumFractionDigits: 3 });

/** The total of the tab in front, and what the patient can do with the money. */
function WalletAmount({ activeScreen }: { activeScreen: WalletTab }) {
  const { data: total, isLoading } = useTotalOf(activeScreen);
  // If the total can't be read, it must not look like 0.
  const number = total === undefined && !isLoading ? '–' : written(total ?? 0);
  // Begins with 0, so that the first total rolls up too.
  const shown = useDeferredValue(number, '0');
  return (
    <View>
      <WalletLinearGradient />
      <VariantView variant="WhiteBase" style={styles.card}>
        <Row alignItems="center" style={styles.label}>
          <AppText look="text" size={16} variant="Black02">
            {strings.balance}
          </AppText>
          {isLoading ? <AppSpinner size={20} /> : null}
        </Row>
        <View
          {...readAs(isLoading ? strings.balance : `${number} ${strings.ryal}`)}
          aria-busy={isLoading}
          style={styles.amount}
        >
          <AppIcon
            icon={sarIcon}
            width={fontSize(20)}
            height={fontSize(20)}
            variant="BlackBase"
            variantType="fill"
          />
          <View {...unread}>
            <WalletAnimatedNumber number={shown} />
          </View>
        </View>
      </VariantView>
      <WalletAmountActions />
    </View>
  );
}

/** The digits start to roll a moment after the page has come. */
const WalletAnimatedNumber = ({ number }: { number: string }) => (
  <AnimatedNumber number={number} numberHeight={width(60)} size={48} delay={100} />
);

function WalletAmountActions() {
  const navigation = useRootNavigation();
  return (
    <Row style={styles.actions}>
      <Action
        variant="BlueBase"
        label={strings.topUp}
        icon={walletAmountActionsTopUpIcon}
        onPress={() => navigation.navigate('paymentWalletPage')}
      />
      <Action
        variant="BlackBase"
        label={strings.send}
        icon={walletAmountActionsSendIcon}
        onPress={() => navigation.navigate('giftedFromHalvio')}
      />
    </Row>
  );
}

interface ActionProps {
  variant: 'BlueBase' | 'BlackBase';
  label: string;
  icon: string;
  onPress: () => void;
}

function Action({ variant, label, icon, onPress }: ActionProps) {
  const colors = useColors();
  return (
    <Touchable
      activeOpacity={0.75}
      onPress={onPress}
      style={[styles.action, { backgroundColor: colors[variant] }]}
    >
      <Row alignItems="center" style={styles.label}>
        <AppText size={14} weight="500" variant="WhiteBase">
          {label}
        </AppText>
        <AppIcon icon={icon} width={width(24)} height={width(24)} />
      </Row>
    </Touchable>
  );
}

/**
 * The pale light behind the wallet: with `outer` behind the whole page, otherwise behind the total. The inner
 * one ends in the colour that the page has there.
 */
const WalletLinearGradient = ({ outer = false }: { outer?: boolean }) => (
  <LinearGradient
    colors={outer ? ['rgba(233, 237, 254, 0.63)', '#E9EDFE'] : ['rgba(238, 241, 254, 0.23)', '#EEF1FE']}
    style={StyleSheet.absoluteFill}
  />
);

const styles = StyleSheet.create({
  page: { backgroundColor: 'transparent' },
  card: {
    marginHorizontal: across.edge,
    padding: across.edge,
    gap: width(6),
    borderRadius: 24,
    ...ElevationStyle,
  },
  label: { gap: across.close },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: across.close },
  actions: { gap: across.edge, marginTop: width(24), marginBottom: width(32), marginHorizontal: across.edge },
  action: {
    flex: 1,
    height: width(48),
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
