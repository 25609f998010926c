import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { WalletContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { extendResult } from '@/server/query';
import { refreshWallet, useTransactions, type WalletTransaction } from '@/server/wallet';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { PlainView } from '@/ui-kit/view/Plain';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { emptyReceiptIcon } from '../icons';
import { ReloadProblem } from '../ReloadProblem';
import { TransactionItem } from './TransactionItem';

/** Room for the bar of tabs, which floats over the end of the list. */
const BAR = 88;

/** The money movements of one tab: "balance", "transaction" or "cashback". */
export function TransactionsList({ kind }: { kind: string }) {
  const { onItemPressed } = useContext(WalletContext);
  const transactions = useTransactions(kind);
  const { isBigScreen } = useIsBigScreen();
  const renderItem = ({ item }: { item: WalletTransaction }) => (
    <PlainView style={isBigScreen && styles.column}>
      <TransactionItem item={item} onItemPressed={onItemPressed} />
    </PlainView>
  );
  return (
    <>
      <PagedList
        // The total above the list is to be read again with it.
        pages={extendResult(transactions, { refetch: refreshWallet, refresh: refreshWallet })}
        renderItem={renderItem}
        placeholder={<LoadingTransactions />}
        empty={<TransactionsEmptyComponent />}
        ListHeaderComponent={
          <AppText look="body" strong accessibilityRole="header" style={styles.heading}>
            {strings.transactions}
          </AppText>
        }
        ItemSeparatorComponent={Separator}
        inColumns
        hideIndicator
        room={BAR}
        onEndReachedThreshold={isBigScreen ? 0.2 : 0.5}
        contentContainerStyle={styles.list}
      />
      <ReloadProblem pages={transactions} />
    </>
  );
}

const Separator = () => <VariantView variant="Gray01" style={styles.separator} />;

function LoadingTransactions() {
  const { isBigScreen } = useIsBigScreen();
  return (
    <Row style={styles.placeholders}>
      {Array.from({ length: 10 }, (_, at) => (
        <View key={at} style={isBigScreen ? styles.half : styles.whole}>
          <LoadingTransactionItem />
        </View>
      ))}
    </Row>
  );
}

const LoadingTransactionItem = () => (
  <Row alignItems="center" style={styles.placeholder}>
    <AppShimmerPlaceholder width={width(48)} height={width(48)} style={styles.circle} />
    <View style={styles.texts}>
      <AppShimmerPlaceholder width={width(80)} height={width(20)} style={styles.bar} />
      <AppShimmerPlaceholder width={width(100)} height={width(18)} style={styles.bar} />
    </View>
    <AppShimmerPlaceholder width={width(50)} height={width(24)} style={styles.bar} />
  </Row>
);

const TransactionsEmptyComponent = () => (
  <ListNote
    isLow
    icon={emptyReceiptIcon}
    title={strings.noTransactionFound}
    hint={strings.youHaveNotMadeAnyTransactionYet}
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge },
  // Two columns stand apart: an amount would else seem to belong to the next title.
  column: { paddingHorizontal: across.close },
  heading: { paddingVertical: down.close },
  separator: { height: 1 },
  placeholders: { flexWrap: 'wrap', columnGap: across.edge },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
  placeholder: { gap: across.near, paddingVertical: down.near },
  texts: { flex: 1, gap: down.tight },
  circle: { borderRadius: width(24) },
  bar: { borderRadius: 6 },
});
