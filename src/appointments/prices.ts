import { portionOf } from '@/foundation/text';

/** The patient's share of an insured session without the tax in it: checkout adds it again. */
export const shareWithoutTax = (patientShare: number, taxPercent: number) =>
  portionOf(patientShare, 100, 100 + taxPercent);
