import { useRef, useState } from 'react';
import { type CostQuote, getCostQuote, type QuoteQuery } from '@/server/checkout';
import { type Bought } from './recognise';

type AppliedCode = { code: string; value: number };

const NONE: AppliedCode = { code: '', value: 0 };

function queryFor(bought: Bought, promocode: string): QuoteQuery {
  switch (bought.kind) {
    case 'event':
    case 'supportGroup':
      return { promocode, eventId: bought.event.id };
    case 'instant': {
      const { duration, consultantType, tag } = bought;
      return { promocode, duration, consultantType, instantAppointmentTag: tag };
    }
    case 'scheduled':
      return { promocode, duration: bought.duration.duration, consultantId: bought.consultant.id };
    default:
      return { promocode };
  }
}

/** What the code takes off; nothing when the quote is of no known kind. */
function valueOf({ type, original, total, discount }: CostQuote) {
  if (type === 'percentage') return original - total;
  if (type === 'fixed') return total === 0 ? original : discount;
  return undefined;
}

async function check(bought: Bought, code: string): Promise<AppliedCode> {
  const quote = await getCostQuote(queryFor(bought, code));
  const value = quote && valueOf(quote);
  if (value === undefined) throw new Error('The server knows no such code.');
  return { code, value };
}

/** The one promo code of a purchase. `onApplied` runs when a new one has come into force. */
export function usePromoCode(bought: Bought, onApplied: () => void) {
  const [applied, setApplied] = useState(NONE);
  const checking = useRef<Promise<void>>(undefined);
  const [isChecking, setIsChecking] = useState(false);

  /** Applies a code, or removes the one in force. A second press while one is checked waits for the same answer. */
  function applyCoupon(code: string, isAgain = false): Promise<void> {
    if (applied.code) {
      setApplied(NONE);
      return Promise.resolve();
    }
    setIsChecking(true);
    checking.current ??= check(bought, code)
      .then((next) => {
        setApplied(next);
        if (!isAgain) onApplied();
      })
      .finally(() => {
        checking.current = undefined;
        setIsChecking(false);
      });
    return checking.current;
  }
  return { ...applied, isChecking, applyCoupon };
}
