import { envConfig } from '@/foundation/env-config';
import { isIos, softTap } from '@/platform/device';
import { requestReview } from '@/platform/review';

export { appointmentStatusColor, Colors, colors } from './legacy-colors';
export * from './legacy-scale';
export * from './styles';

/** Also false in the browser, which takes the side of Android where the two differ. */
export const IsIos = isIos;

/** Staging servers are for trying flows quickly: waiting times are short and thresholds low. */
export const isStaging = envConfig.ENV === 'staging';

/** The sibling app's page in the store. */
export const tivraLink = envConfig.TIVRA_LINK;

const eastern = /[٠-٩۰-۹]/g;

/** The digits of what was typed or pasted, in ASCII; everything else goes. */
export const fixNumbers = (text: string) =>
  text.replace(eastern, (digit) => String(digit.charCodeAt(0) & 15)).replace(/[^0-9]+/g, '');

export const vibrate = () => {
  softTap();
};

/** Asks for the store's rating dialog. The store decides whether it shows, and doesn't tell. */
export const showInAppReview = () => {
  void requestReview().catch(() => undefined);
};
