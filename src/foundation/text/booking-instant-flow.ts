/**
 * The two variants of instant booking, as the flow switch and the patient's record name them.
 * @deprecated Nothing uses it; take `chooseVariant`.
 */
export const BOOKINGINSTANTFLOW = {
  FLOW_WITH_DURATION: 'FLOW_WITH_DURATION',
  FLOW_WITHOUT_DURATION: 'FLOW_WITHOUT_DURATION',
} as const;

export type BookingInstantFlow = keyof typeof BOOKINGINSTANTFLOW;
