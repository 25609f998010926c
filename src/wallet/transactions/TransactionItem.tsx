import { useClock } from '@/foundation/clock';
import { strings } from '@/foundation/strings';
import { amountText, formatDate } from '@/foundation/text';
import { type ColorName, useColors } from '@/foundation/theme';
import { asMoment, localText } from '@/server/app-types';
import { type WalletTransaction, WalletTransactionReason } from '@/server/wallet';
import { sarIcon } from '@/ui-kit/icons/money';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { coinsIcon, infoIcon, moneyInIcon } from '../icons';
import { useTransactionLook } from './look';

interface TransactionItemProps {
  item: WalletTransaction;
  onItemPressed: (item: WalletTransaction) => void;
}

const colorOf = (isIn: boolean, isExpired: boolean): ColorName =>
  isExpired ? 'GrayBase' : isIn ? 'GreenBase' : 'RedBase';

/** One movement of money. */
export function TransactionItem({ item, onItemPressed }: TransactionItemProps) {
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
        <PlainView role="img" aria-label={`${amount} ${strings.ryal}`} style={look.amount}>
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
