import { StyleSheet } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { height, isIpad, isIpadAir, isMiniIpad, useCustomInsets, useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isIos } from '@/platform/device';
import { useGetPayments } from '@/server/wallet';
import { ScrollableContainer } from '@/ui-kit/collapsing/ScrollableContainer';
import { ScrollingHeader, type ScrollingHeaderProps } from '@/ui-kit/collapsing/ScrollingHeader';
import { WalletDetailsHeader } from '@/ui-kit/header/WalletDetailsHeader';
import { useRefresh } from '@/ui-kit/lists/use-refresh';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { VariantView } from '@/ui-kit/view/VariantView';
import { PaymentsList } from './PaymentsList';

/** What the patient has paid, each payment with its invoice. */
export default function WalletDetails() {
  const { isBigScreen } = useIsBigScreen();
  return isIos && !isBigScreen ? <InPanel /> : <OnPage />;
}

function OnPage() {
  const payments = useGetPayments();
  const { isRefreshing, onRefresh } = useRefresh(payments.refresh);
  return (
    <ScrollableContainer
      title={strings.invoices}
      loading={isRefreshing && !payments.isPaused}
      onRefetch={onRefresh}
    >
      <PaymentsList noRefresh />
    </ScrollableContainer>
  );
}

const REST = height(isIpad ? 750 : 630);
/** What the panel leaves free of the screen when it is up: the bar with the back arrow. */
const BAR = height(56);
const TITLE_UP = height(isMiniIpad ? 40 : isIpadAir ? 45 : 56);

const Payments: ScrollingHeaderProps['NonScrollComponent'] = ({ dragHandler }) => (
  <PaymentsList {...dragHandler} style={styles.list} />
);

/** The title moves up into the bar while the panel is dragged over it. */
function InPanel() {
  const { top } = useCustomInsets();
  const { unifiedScreenHeight } = useIsBigScreen();
  const position = useSharedValue(0);
  const room = unifiedScreenHeight - top;
  return (
    <VariantView variant="darkBackgroundColor" style={[styles.screen, { paddingTop: top }]}>
      <AppStatusBar barStyle="light-content" translucent backgroundColor="transparent" />
      <WalletDetailsHeader
        headerTitle={strings.invoices}
        animatedValue={position}
        inputRange={[REST, room - TITLE_UP]}
      />
      <ScrollingHeader
        animatedValue={position}
        dragRangeBottom={REST}
        dragRangeTop={room - BAR}
        NonScrollComponent={Payments}
      />
    </VariantView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  list: { width: '100%' },
});
