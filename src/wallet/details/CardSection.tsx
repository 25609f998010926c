import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { type ColorName, useColors } from '@/foundation/theme';
import { asMoment, localText } from '@/server/app-types';
import { type WalletTransaction } from '@/server/wallet';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { blueCoinsIcon, cardReturnIcon, moneyInIcon } from '../icons';
import { RiyalText } from '../RiyalText';
import { amountOf, getTopupValues } from './topup-values';
import { refundOf, rowsOf, type SessionOfTransaction } from './what-happened';

interface CardSectionProps {
  topupInfo: WalletTransaction;
  appointmentData: SessionOfTransaction | undefined;
  /** Stands after the last detail, or below it where that fills its line. */
  restoreButton: ReactNode;
}

/** The sum with everything that is known of it. */
export function CardSection({ topupInfo, appointmentData, restoreButton }: CardSectionProps) {
  const { isExpired } = getTopupValues(topupInfo);
  const rows = rowsOf(topupInfo, appointmentData);
  const isLost = isExpired && !topupInfo.restoredAt;
  const cells: ReactNode[] = rows.map(({ title, value }) => (
    <Detail key={title} title={title} value={value} isExpired={isLost && title === strings.validTo} />
  ));
  if (isExpired) {
    cells.push(
      <Row key="restore" alignItems="center" style={styles.button}>
        {restoreButton}
      </Row>,
    );
  }
  const lines = Array.from({ length: Math.ceil(cells.length / 2) }, (_, at) =>
    cells.slice(2 * at, 2 * at + 2),
  );

  return (
    <VariantView borderVariant="Gray01" style={styles.card}>
      <Head topupInfo={topupInfo} isLost={isLost} />
      <Highlight topupInfo={topupInfo} />
      {lines.map(([first, second], at) => (
        <Row key={at} borderVariant="Gray03" style={styles.line}>
          <View style={styles.cell}>{first}</View>
          <View style={styles.cell}>{second}</View>
        </Row>
      ))}
    </VariantView>
  );
}

function Head({ topupInfo, isLost }: { topupInfo: WalletTransaction; isLost: boolean }) {
  const { Blue03 } = useColors();
  const { isDeposit, isWalletTransaction, cashbackValue } = getTopupValues(topupInfo);
  const createdAt = asMoment(topupInfo.createdAt);
  const label = localText(topupInfo.reasonText) || (isWalletTransaction ? strings.topup : '');
  const amount = amountOf(topupInfo) || cashbackValue;
  const isIn = (isDeposit || isWalletTransaction) && !isLost;
  return (
    <Row alignItems="center" style={styles.head}>
      <View style={[styles.badge, { backgroundColor: Blue03 }]}>
        <AppIcon icon={moneyInIcon} size={24} />
      </View>
      <View style={styles.texts}>
        <AppText look="text" strong>
          {label}
        </AppText>
        {createdAt === undefined ? null : (
          <AppText look="note" variant="GrayBase">
            {formatDate(createdAt, 'DD MMM YYYY - h:mm a')}
          </AppText>
        )}
      </View>
      {amount ? (
        <Amount
          variant={isIn ? 'GreenBase' : 'RedBase'}
          weight="700"
        >{`${isIn ? '+' : '-'}${amount}`}</Amount>
      ) : null}
    </Row>
  );
}

/** What else the transaction has brought. */
function Highlight({ topupInfo }: { topupInfo: WalletTransaction }) {
  const { cashbackValue } = getTopupValues(topupInfo);
  const refund = refundOf(topupInfo);
  if (!refund && (!cashbackValue || topupInfo.refund)) return null;
  const earned = { template: strings.youEarned, values: { value: String(cashbackValue) } };
  const variant: ColorName = refund ? 'BlackBase' : 'BlueBase';
  return (
    <VariantView variant="Blue03">
      <Row alignItems="center" style={styles.highlight}>
        <AppIcon icon={refund ? cardReturnIcon : blueCoinsIcon} size={24} />
        <RiyalText {...(refund ?? earned)} look="note" strong variant={variant} style={styles.texts} />
      </Row>
    </VariantView>
  );
}

function Detail({ title, value, isExpired }: { title: string; value: string; isExpired: boolean }) {
  return (
    <>
      <AppText look="note" variant="GrayBase">
        {title}
      </AppText>
      <AppText look="text">
        {value}
        {isExpired ? (
          <AppText look="text" variant="RedBase">
            {` . ${strings.expired2}`}
          </AppText>
        ) : null}
      </AppText>
    </>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  head: { gap: across.near, padding: across.edge },
  badge: {
    width: width(48),
    height: width(48),
    borderRadius: width(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1 },
  highlight: { gap: across.close, paddingHorizontal: across.edge, paddingVertical: down.near },
  line: {
    borderTopWidth: 1,
    gap: across.near,
    marginHorizontal: across.edge,
    paddingVertical: down.near,
  },
  cell: { flex: 1 },
  button: { flexGrow: 1 },
});
