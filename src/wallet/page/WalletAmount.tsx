import { LinearGradient } from 'expo-linear-gradient';
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { across, corner } from '@/foundation/look';
import { fontSize, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useCashBack, useTransactions, useWallet } from '@/server/wallet';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ElevationStyle } from '@/ui-kit/icons/elevation';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { walletAmountActionsSendIcon, walletAmountActionsTopUpIcon } from '../icons';
import { WalletAnimatedNumber } from './WalletAnimatedNumber';

export type WalletTab = 'balance' | 'transaction' | 'cashback';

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
export function WalletAmount({ activeScreen }: { activeScreen: WalletTab }) {
  const { data: total, isLoading } = useTotalOf(activeScreen);
  // A total that can't be read is no zero.
  const number = total === undefined && !isLoading ? '–' : written(total ?? 0);
  // The first total rolls up too.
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
          role="img"
          aria-busy={isLoading}
          aria-label={isLoading ? strings.balance : `${number} ${strings.ryal}`}
          style={styles.amount}
        >
          <AppIcon
            icon={sarIcon}
            width={fontSize(20)}
            height={fontSize(20)}
            variant="BlackBase"
            variantType="fill"
          />
          <WalletAnimatedNumber number={shown} numberHeight={width(60)} />
        </View>
      </VariantView>
      <WalletAmountActions />
    </View>
  );
}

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
 * The pale light behind the wallet: `outer` for the whole page, otherwise for the total alone. That one ends in the
 * colour that the page has there.
 */
export const WalletLinearGradient = ({ outer = false }: { outer?: boolean }) => (
  <LinearGradient
    colors={outer ? ['rgba(233, 237, 254, 0.63)', '#E9EDFE'] : ['rgba(238, 241, 254, 0.23)', '#EEF1FE']}
    style={StyleSheet.absoluteFill}
  />
);

const styles = StyleSheet.create({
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
