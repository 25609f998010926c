import { joinStrings } from '@/foundation/strings/define';
import { paymentTexts } from '@/server/payments/texts';
import { purchaseTexts } from './purchase/texts';
import { screenTexts } from './screen/texts';
import { sectionsTexts } from './sections/texts';

/** Each part of the payment screen has a file of its own for its texts. Those of all payments come with them. */
export const checkoutStrings = joinStrings(paymentTexts, purchaseTexts, screenTexts, sectionsTexts);
