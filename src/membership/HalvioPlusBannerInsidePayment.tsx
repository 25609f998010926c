/** Offers the membership to those who pay without it. Draws nothing yet. */
export function HalvioPlusBannerInsidePayment() {
  return null;
}
