/** Shares the patient's referral link. Draws nothing yet. */
export function ReferrealKeyComponent() {
  return null;
}
