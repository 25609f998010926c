import { strings } from '@/foundation/strings';
import { amountText, formatDate } from '@/foundation/text';
import { asMoment, localText } from '@/server/app-types';
import { type PaymentRecord } from '@/server/wallet';
import { sarIcon } from '@/ui-kit/icons/money';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { usePaymentLook } from './look';

interface TransactionItemProps {
  transaction: PaymentRecord;
  onDownloadPress: (transaction: PaymentRecord) => void;
}

/** One payment. Those with an invoice open it. */
export function TransactionItem({ transaction, onDownloadPress }: TransactionItemProps) {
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
