import { joinStrings } from '@/foundation/strings/define';
import { landingTexts } from './landing/texts';
import { offerTexts } from './offer/texts';
import { planTexts } from './plans/texts';
import { usageTexts } from './usage/texts';

export const membershipStrings = joinStrings(usageTexts, planTexts, landingTexts, offerTexts);
