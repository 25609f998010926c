import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { across, corner, down, looks } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText, formatDate } from '@/foundation/text';
import { AppointmentDetailsVerifyId, type SheetDocument } from '@/medical/documents';
import { asMoment, localText } from '@/server/app-types';
import { useGetPayments, type PaymentRecord } from '@/server/wallet';
import { CollectionScreen } from '@/ui-kit/collapsing/CollectionScreen';
import { sarIcon } from '@/ui-kit/icons/money';
import { emptyWalletSvg } from '@/ui-kit/icons/pictures';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { PlaceholderCards } from '@/ui-kit/lists/PlaceholderCards';
import { ReloadProblem } from '@/ui-kit/lists/ReloadProblem';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { rowLook } from '@/ui-kit/text/row-look';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { readAs, readAsOne } from '@/ui-kit/view/read-aloud';
import { Touchable } from '@/ui-kit/view/Touchable';

/** What the patient has paid. Each payment has its invoice. */
export default function WalletDetails() {
  const navigation = useNavigation();
  const payments = useGetPayments();
  const invoice = useSheet<SheetDocument>();
  const failure = { show: payments.isError && !payments.data, onClose: () => navigation.goBack() };
  const renderItem = ({ item }: { item: PaymentRecord }) => (
    <TransactionItem
      transaction={item}
      onDownloadPress={({ halvioPlusId, appointment = '' }) =>
        invoice.open(halvioPlusId ? { halvioPlusId } : { appointment })
      }
    />
  );
  return (
    <>
      <CollectionScreen title={strings.invoices} pages={payments}>
        {(frame) => (
          <PagedList
            {...frame}
            pages={payments}
            renderItem={renderItem}
            placeholder={<LoadingPayments />}
            empty={<EmptyWalletStyle />}
            inColumns
            hideIndicator
            onEndReachedThreshold={0.2}
            contentContainerStyle={styles.paymentsListList}
          />
        )}
      </CollectionScreen>
      <ReloadProblem pages={payments} />
      <ErrorWindow state={failure} message={strings.someThingWentWrong} />
      <AppointmentDetailsVerifyId state={invoice} />
    </>
  );
}

const EmptyWalletStyle = () => (
  <ListNote icon={emptyWalletSvg} title={strings.noTransaction} hint={strings.noTransactionDescription} />
);

const LoadingPayments = () => (
  <PlaceholderCards count={4}>
    <AppShimmerPlaceholder width="100%" height={height(96)} style={styles.card} />
  </PlaceholderCards>
);

interface TransactionItemProps {
  transaction: PaymentRecord;
  onDownloadPress: (transaction: PaymentRecord) => void;
}

/** One payment. If it has an invoice, a press opens it. */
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
        <PlainView {...readAs(`${amount} ${strings.ryal}`)} style={look.amount}>
          <RowIcon icon={sarIcon} size={16} />
          <PlainText style={look.figure}>{amount}</PlainText>
        </PlainView>
      ) : null}
    </>
  );
  if (!hasInvoice) {
    return (
      <PlainView {...readAsOne} style={look.card}>
        {contents}
      </PlainView>
    );
  }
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
      // Makes the card as high as the one beside it.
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
  paymentsListList: { paddingHorizontal: across.edge },
  card: { borderRadius: corner.box },
});
