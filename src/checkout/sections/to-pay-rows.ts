import { portionOf } from '@/foundation/text';
import { strings } from '@/foundation/strings';
import { type PaymentState } from '../payment-context';

type Amounts = Pick<PaymentState, 'cost' | 'discount' | 'vat' | 'total' | 'isInsuranceInstant'>;

export type ToPayRow = { name: 'cost' | 'discount' | 'vat' | 'total'; label: string; value: number };

/** The rows of the amounts, the total last. None while the price isn't known: zeros would look like a free purchase. */
export function toPayRows({ cost, discount, vat, total, isInsuranceInstant }: Amounts): ToPayRow[] {
  if (cost === undefined) return [];
  const amounts = { cost, discount: isInsuranceInstant ? 0 : discount, vat, total };
  return (['cost', 'discount', 'vat', 'total'] as const)
    .filter((name) => name !== 'discount' || amounts.discount)
    .map((name) => ({ name, label: strings[name], value: portionOf(amounts[name], 1, 1) }));
}
