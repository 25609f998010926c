import { StyleSheet, View } from 'react-native';
import { useClock } from '@/foundation/clock';
import { across, down, corner, looks } from '@/foundation/look';
import { useIsBigScreen, width, fontSize } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText, formatDate } from '@/foundation/text';
import { type ColorName, useColors } from '@/foundation/theme';
import { asMoment, localText } from '@/server/app-types';
import { extendResult } from '@/server/query';
import {
  refreshWallet,
  useTransactions,
  type WalletTransaction,
  WalletTransactionReason,
} from '@/server/wallet';
import { sarIcon } from '@/ui-kit/icons/money';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { rowLook } from '@/ui-kit/text/row-look';
import { PlainView, PlainText } from '@/ui-kit/view/Plain';
import { readAs } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { emptyReceiptIcon, coinsIcon, infoIcon, moneyInIcon } from '../icons';
import { useWalletContext } from '../wallet-context';

/** Room for the bar of tabs, which floats over the end of the list. */
const BAR = 88;

/** The money movements of one tab: "balance", "transaction" or "cashback". */
export function TransactionsList({ kind }: { kind: string }) {
  const { onItemPressed } = useWalletContext();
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
        // The total above is read again together with the list.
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

interface TransactionItemProps {
  item: WalletTransaction;
  onItemPressed: (item: WalletTransaction) => void;
}

const colorOf = (isIn: boolean, isExpired: boolean): ColorName =>
  isExpired ? 'GrayBase' : isIn ? 'GreenBase' : 'RedBase';

/** One movement of money. */
function TransactionItem({ item, onItemPressed }: TransactionItemProps) {
  const look = useTransactionLook();
  const colors = useColors();
  const isIn = item.type === 'DEPOSIT';
  const isCashback = item.reason === WalletTransactionReason.CASHBACK;
  const createdAt = asMoment(item.createdAt);
  const expiresAt = isCashback ? asMoment(item.expiresAt) : undefined;
  const isExpired = useClock((now) => expiresAt !== undefined && expiresAt < now);
  const color = colorOf(isIn, isExpired);
  const amount = `${isIn ? '+' : '-'}${amountText(item.amount ?? 0)}`;

  return (
    <Touchable activeOpacity={0.7} onPress={() => onItemPressed(item)} style={look.item}>
      <PlainView style={look.head}>
        <PlainView style={look.badge}>
          <PlainView style={isIn ? null : look.turned}>
            <RowIcon icon={isCashback ? coinsIcon : moneyInIcon} size={24} />
          </PlainView>
        </PlainView>
        <PlainView style={look.texts}>
          <PlainText style={look.title}>{localText(item.reasonText)}</PlainText>
          {createdAt === undefined ? null : (
            <PlainText style={look.date}>{formatDate(createdAt, 'DD MMM YYYY')}</PlainText>
          )}
        </PlainView>
        <PlainView {...readAs(`${amount} ${strings.ryal}`)} style={look.amount}>
          <RowIcon icon={sarIcon.replace('<svg', `<svg fill="${colors[color]}"`)} size={16} />
          <PlainText style={[look.figure, { color: colors[color] }, isExpired && look.struck]}>
            {amount}
          </PlainText>
        </PlainView>
      </PlainView>
      {expiresAt === undefined ? null : (
        <PlainView style={look.expiry}>
          <RowIcon icon={infoIcon} size={14} />
          <PlainText style={look.expiryText}>
            {`${isExpired ? strings.expiredAt : strings.validTo2} ${formatDate(expiresAt, 'DD MMM YYYY hh:mm a')}`}
          </PlainText>
        </PlainView>
      )}
    </Touchable>
  );
}

const lineOf = (size: number) => Math.round(1.5 * fontSize(size));

/** The styles of the wallet's rows, made once, since a list can have hundreds of them. */
const useTransactionLook = rowLook((colors, { rtl, row, text: plain }) => {
  const text = (look: 'text' | 'note' | 'tiny', color: string, weight?: 500) => ({
    ...plain(looks[look].size, color, weight),
    lineHeight: lineOf(looks[look].size),
  });

  return StyleSheet.create({
    item: { paddingVertical: down.near, gap: down.close },
    head: { ...row, alignItems: 'center', gap: across.near },
    badge: {
      width: width(48),
      height: width(48),
      borderRadius: width(24),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.WhiteBase,
    },
    turned: { transform: [{ rotate: '180deg' }] },
    texts: { flex: 1 },
    title: text('text', colors.BlackBase, 500),
    date: text('note', colors.GrayBase),
    // The sign stands left of the number in both languages.
    amount: { flexDirection: 'row', alignItems: 'center', gap: across.tight },
    figure: { ...text('text', colors.BlackBase, 500), textAlign: 'left' },
    struck: { textDecorationLine: 'line-through' },
    expiry: {
      ...row,
      alignItems: 'center',
      alignSelf: rtl ? 'flex-end' : 'flex-start',
      gap: across.tight,
      paddingHorizontal: across.close,
      paddingVertical: down.tight,
      borderRadius: corner.field,
      backgroundColor: colors.Gray02,
      [rtl ? 'marginRight' : 'marginLeft']: width(48) + across.near,
    },
    expiryText: text('tiny', colors.GrayBase),
  });
});

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge },
  // The columns need a space between them, or an amount would seem to belong to the next title.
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
