/** How far the insurer's approval of a session is. */
export enum InsuranceRequestStatus {
  /** Paid, and still to be sent. */
  INSURANCE_PENDING = 'insurancePending',
  /** Sent: the answer is awaited. */
  INSURANCE_REQUEST = 'insuranceRequest',
  INSURANCE_REJECTED = 'insuranceRejected',
  INSURANCE_ACCEPTED = 'insuranceAccepted',
}

/** What the session's record says of it. */
export type InsurerAnswer = {
  insurancePreAuthRequestStatus?: string | null;
  insurancePreAuthRequestRejectionReason?: string | null;
};

/** Whatever else a record says, the request is still to be sent. */
export function statusOf({ insurancePreAuthRequestStatus }: InsurerAnswer) {
  switch (insurancePreAuthRequestStatus) {
    case 'pending':
    case 'queued':
      return InsuranceRequestStatus.INSURANCE_REQUEST;
    case 'rejected':
      return InsuranceRequestStatus.INSURANCE_REJECTED;
    case 'approved':
    case 'accepted':
      return InsuranceRequestStatus.INSURANCE_ACCEPTED;
    default:
      return InsuranceRequestStatus.INSURANCE_PENDING;
  }
}
