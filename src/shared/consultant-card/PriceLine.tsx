import { strings } from '@/foundation/strings';
import { riyalsPerHalfHour } from '@/shared/price/half-hour';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainSpan, PlainText, PlainView } from '@/ui-kit/view/Plain';
import { type ConsultantCardItem } from './card-item';
import { smallCrownIcon } from './card-icons';
import { useCardStyles } from './card-styles';

type CardPrice = {
  /** The bare amount for 30 minutes. */
  amount: string;
  /** What others pay, where this patient pays less. */
  before?: string;
};

/** Takes the amount out of a label. Some lists add the unit, which the card writes smaller. */
const amountOf = (label: string) => label.split(' ')[0] ?? '';

/** The price that this patient pays: an organisation's, a member's or the usual one. */
export function priceOf(item: ConsultantCardItem, organizationId?: string): CardPrice {
  if (organizationId && item.employeeCost) return { amount: amountOf(item.employeeCost) };
  const usual = amountOf(item.cost);
  return item.halvioPlusCostValue ? { amount: item.halvioPlusCostValue, before: usual } : { amount: usual };
}

interface PriceLineProps {
  item: ConsultantCardItem;
  organizationId?: string;
  /** Says who pays or has paid, if the patient doesn't. */
  paid?: string;
  /** The membership pays for the session. */
  isIncluded?: boolean;
}

/** What 30 minutes cost this patient. */
export function PriceLine({ item, organizationId, paid, isIncluded }: PriceLineProps) {
  const look = useCardStyles();
  if (paid) return <PlainText style={look.paid}>{paid}</PlainText>;
  if (isIncluded) {
    return (
      <PlainView style={look.included}>
        <RowIcon icon={smallCrownIcon} size={16} />
        <PlainText style={look.includedText}>{strings.includedInPlus}</PlainText>
      </PlainView>
    );
  }
  const { amount, before } = priceOf(item, organizationId);
  // Only an employer can make a session free. For anybody else the price is missing.
  if (!organizationId && !Number(amount)) return <PlainView />;
  return (
    <PlainText style={look.unit}>
      <PlainSpan style={look.amount}>{amount}</PlainSpan>
      {before ? (
        <>
          {' '}
          <PlainSpan aria-hidden style={look.before}>
            {before}
          </PlainSpan>
        </>
      ) : null}
      {` ${riyalsPerHalfHour()}`}
    </PlainText>
  );
}
