import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { across, corner, down, looks } from '@/foundation/look';
import { height, isIpad, isIpadAir, isMiniIpad, useCustomInsets, useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText, formatDate } from '@/foundation/text';
import { isIos } from '@/platform/device';
import { asMoment, localText } from '@/server/app-types';
import { useGetPayments, type PaymentRecord } from '@/server/wallet';
import { ScrollableContainer } from '@/ui-kit/collapsing/ScrollableContainer';
import { ScrollingHeader, type ScrollingHeaderProps } from '@/ui-kit/collapsing/ScrollingHeader';
import { WalletDetailsHeader } from '@/ui-kit/header/WalletDetailsHeader';
import { sarIcon } from '@/ui-kit/icons/money';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList, type PagedListProps } from '@/ui-kit/lists/PagedList';
import { useRefresh } from '@/ui-kit/lists/use-refresh';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { rowLook } from '@/ui-kit/text/row-look';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { emptyReceiptIcon } from '../icons';
import { ReloadProblem } from '../ReloadProblem';
import { InvoiceSheet } from './InvoiceSheet';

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

/** Takes the drag handlers of a panel around it. */
type PaymentsListProps = Omit<PagedListProps<PaymentRecord>, 'pages' | 'renderItem'>;

function PaymentsList(props: PaymentsListProps) {
  const navigation = useNavigation();
  const payments = useGetPayments();
  const invoice = useSheet<PaymentRecord>();
  const failure = { show: payments.isError && !payments.data, onClose: () => navigation.goBack() };
  const renderItem = ({ item }: { item: PaymentRecord }) => (
    <TransactionItem transaction={item} onDownloadPress={invoice.open} />
  );
  return (
    <>
      <PagedList
        {...props}
        pages={payments}
        renderItem={renderItem}
        placeholder={<LoadingPayments />}
        empty={<EmptyWalletStyle />}
        inColumns
        hideIndicator
        onEndReachedThreshold={0.2}
        contentContainerStyle={styles.paymentsListList}
      />
      <ReloadProblem pages={payments} />
      <ErrorWindow state={failure} message={strings.someThingWentWrong} />
      <InvoiceSheet state={invoice} />
    </>
  );
}

const EmptyWalletStyle = () => (
  <ListNote icon={emptyReceiptIcon} title={strings.noTransaction} hint={strings.noTransactionDescription} />
);

function LoadingPayments() {
  const { isBigScreen } = useIsBigScreen();
  return (
    <Row style={styles.placeholders}>
      {Array.from({ length: isBigScreen ? 8 : 4 }, (_, at) => (
        <View key={at} style={isBigScreen ? styles.half : styles.whole}>
          <AppShimmerPlaceholder width="100%" height={height(96)} style={styles.card} />
        </View>
      ))}
    </Row>
  );
}

interface TransactionItemProps {
  transaction: PaymentRecord;
  onDownloadPress: (transaction: PaymentRecord) => void;
}

/** One payment. Those with an invoice open it. */
function TransactionItem({ transaction, onDownloadPress }: TransactionItemProps) {
  const { title, price, created_at, appointment, halvioPlusId } = transaction;
  const look = usePaymentLook();
  const paidAt = asMoment(created_at);
  const hasInvoice = Boolean(appointment || halvioPlusId);
  const amount = price === undefined ? '' : amountText(price);
  const contents = (
    <>
      <PlainView style={look.texts}>
        <PlainText style={look.title}>{localText(title)}</PlainText>
        {paidAt === undefined ? null : (
          <PlainText style={look.date}>{formatDate(paidAt, 'DD MMM YYYY')}</PlainText>
        )}
        {hasInvoice ? <PlainText style={look.link}>{strings.openInvoice}</PlainText> : null}
      </PlainView>
      {amount ? (
        <PlainView role="img" aria-label={`${amount} ${strings.ryal}`} style={look.amount}>
          <RowIcon icon={sarIcon} size={16} />
          <PlainText style={look.figure}>{amount}</PlainText>
        </PlainView>
      ) : null}
    </>
  );
  if (!hasInvoice) return <PlainView style={look.card}>{contents}</PlainView>;
  return (
    <Touchable activeOpacity={0.7} onPress={() => onDownloadPress(transaction)} style={look.card}>
      {contents}
    </Touchable>
  );
}

const usePaymentLook = rowLook((colors, { row, text }) =>
  StyleSheet.create({
    card: {
      ...row,
      alignItems: 'center',
      // As high as the card beside it.
      flexGrow: 1,
      gap: across.near,
      marginBottom: down.near,
      padding: across.edge,
      borderWidth: 1,
      borderColor: colors.Gray03,
      borderRadius: corner.box,
      backgroundColor: colors.WhiteBase,
    },
    texts: { flex: 1, gap: down.tight },
    title: text(looks.text.size, colors.BlackBase, 500),
    date: text(looks.note.size, colors.GrayBase),
    link: text(looks.note.size, colors.BlueBase, 500),
    // The sign stands left of the number in both languages.
    amount: { flexDirection: 'row', alignItems: 'center', gap: across.tight },
    figure: { ...text(looks.body.size, colors.BlackBase, 500), textAlign: 'left' },
  }),
);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  list: { width: '100%' },
  paymentsListList: { paddingHorizontal: across.edge },
  placeholders: { flexWrap: 'wrap', gap: down.near },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
  card: { borderRadius: corner.box },
});
