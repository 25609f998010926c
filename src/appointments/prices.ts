import { portionOf, sumOf } from '@/foundation/text';
import { sessionPrice } from '@/shared/price/session-price';

const VAT = 15;

/** What a held session costs with its tax, which citizens with a verified identity don't pay. */
export function heldPrice(hourly: number | string, minutes: number, isTaxFree: boolean) {
  const price = sessionPrice(hourly, minutes);
  return isTaxFree ? price : sumOf(price, portionOf(price, VAT));
}

/** The patient's share of an insured session without the tax in it: checkout adds it again. */
export const shareWithoutTax = (patientShare: number, taxPercent: number) =>
  portionOf(patientShare, 100, 100 + taxPercent);
