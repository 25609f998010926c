import { type ConsultantCardItem } from '@/consultants/search';

export type CardPrice = {
  /** The bare amount for 30 minutes. */
  amount: string;
  /** What others pay, where this patient pays less. */
  before?: string;
};

/** Some lists give the amount alone, some with its unit; the card writes the unit smaller. */
const amountOf = (label: string) => label.split(' ')[0] ?? '';

/** The price that this patient pays: an organisation's, a member's or the usual one. */
export function priceOf(item: ConsultantCardItem, organizationId?: string): CardPrice {
  if (organizationId && item.employeeCost) return { amount: amountOf(item.employeeCost) };
  const usual = amountOf(item.cost);
  return item.halvioPlusCostValue ? { amount: item.halvioPlusCostValue, before: usual } : { amount: usual };
}
