import { type ConsultantCardItem } from '@/consultants/search';
import { strings } from '@/foundation/strings';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainSpan, PlainText, PlainView } from '@/ui-kit/view/Plain';
import { smallCrownIcon } from './icons';
import { useCardLook } from './look';
import { priceOf } from './price';

interface PriceLineProps {
  item: ConsultantCardItem;
  organizationId?: string;
  /** The membership pays for the session. */
  isIncluded?: boolean;
}

/** What 30 minutes cost this patient. */
export function PriceLine({ item, organizationId, isIncluded }: PriceLineProps) {
  const look = useCardLook();
  if (isIncluded) {
    return (
      <PlainView style={look.included}>
        <RowIcon icon={smallCrownIcon} size={16} />
        <PlainText style={look.includedText}>{strings.includedInPlus}</PlainText>
      </PlainView>
    );
  }
  const { amount, before } = priceOf(item, organizationId);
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
      {` ${strings.ryal} / 30 ${strings.min}`}
    </PlainText>
  );
}
