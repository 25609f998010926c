import { type PaymentScreenParams } from '../routes';
import { recognise } from '../state/recognise';
import { type PriceParts, totalsOf } from '../state/totals';

/**
 * What checkout asks for when it opens, before codes and balances: for whoever names a price ahead of it. Nothing while
 * the price isn't known.
 */
export function firstTotal(
  purchase: PaymentScreenParams,
  patient: Pick<PriceParts, 'memberPercent' | 'isTaxExempt'>,
): number | undefined {
  const { cost, total } = totalsOf(recognise(purchase), {
    ...patient,
    isInsuranceUsed: true,
    codeValue: 0,
    referralBalance: 0,
    isWalletUsed: false,
    cashbackBalance: 0,
  });
  return cost === undefined ? undefined : total;
}
