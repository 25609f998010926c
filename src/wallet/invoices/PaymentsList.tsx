import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height, useIsBigScreen } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type PaymentRecord, useGetPayments } from '@/server/wallet';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { PagedList, type PagedListProps } from '@/ui-kit/lists/PagedList';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { Row } from '@/ui-kit/view/Row';
import { emptyReceiptIcon } from '../icons';
import { ReloadProblem } from '../ReloadProblem';
import { InvoiceSheet } from './InvoiceSheet';
import { TransactionItem } from './TransactionItem';

/** Takes the drag handlers of a panel around it. */
type PaymentsListProps = Omit<PagedListProps<PaymentRecord>, 'pages' | 'renderItem'>;

export function PaymentsList(props: PaymentsListProps) {
  const navigation = useNavigation();
  const payments = useGetPayments();
  const invoice = useSheet<PaymentRecord>();
  const failure = useShownSheet(payments.isError && !payments.data, () => navigation.goBack());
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
        contentContainerStyle={styles.list}
      />
      <ReloadProblem pages={payments} />
      {failure.visible ? <ErrorWindow {...failure} message={strings.someThingWentWrong} /> : null}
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

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge },
  placeholders: { flexWrap: 'wrap', gap: down.near },
  whole: { width: '100%' },
  half: { flexGrow: 1, flexBasis: '40%' },
  card: { borderRadius: corner.box },
});
