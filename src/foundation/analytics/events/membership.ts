/*
 * Builds the messages for the Halvio Plus offers. The two banners share their event names, so
 * `from` alone tells the checkout from the page after payment.
 */
import { type EventTable } from '../report';

export const membershipEvents = {
  checkoutBannerPressed: () => [
    ['app', 'halvioPlusClicked', { from: 'PAYMENT_SCREEN' }],
    ['recording', 'halvio plus clicked', { from: 'PAYMENT_SCREEN' }],
  ],
  successBannerPressed: () => [
    ['recording', 'halvio plus clicked', { from: 'SUCCESS_PAYMENT_SCREEN' }],
    ['app', 'halvioPlusClicked', { from: 'SUCCESS_PAYMENT_SCREEN' }],
  ],
  /** The offer that opens by itself on the home. */
  offerPressed: () => [
    ['engagement', 'Halvio Plus Bottom Sheet Clicked'],
    ['recording', 'Halvio Plus Bottom Sheet Clicked'],
    ['app', 'halvioPlusBottomSheetClicked'],
  ],
} satisfies EventTable;
