/** Holds the place of the offer to have tests taken at home. */
export function TestsHomeDeliveryBanner() {
  return null;
}
