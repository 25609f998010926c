import { usePaymentContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { Notice } from './Notice';

/** The patient can ask for the money back. */
export function GoldenWarrantySection() {
  const { isGoldenWarranty } = usePaymentContext();
  return isGoldenWarranty ? <Notice>{strings.refundMessage2}</Notice> : null;
}
