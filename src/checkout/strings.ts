import { joinStrings } from '@/foundation/strings/define';
import { purchaseTexts } from './purchase/texts';
import { screenTexts } from './screen/texts';
import { sectionsTexts } from './sections/texts';

/** Each part of the payment screen has a file of its own for its texts. */
export const checkoutStrings = joinStrings(purchaseTexts, screenTexts, sectionsTexts);
