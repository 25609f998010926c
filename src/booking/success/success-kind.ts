import { type BookingSuccessParams } from '../routes';

/** What was completed. It decides which details and which next steps the success screen shows. */
export type SuccessKind =
  | 'laboratory'
  | 'refund'
  | 'prescription'
  | 'course'
  | 'freeSession'
  | 'event'
  | 'instant'
  | 'program'
  | 'session';

export function kindOf(params: BookingSuccessParams): SuccessKind {
  if (params.ziriduData) return 'laboratory';
  if (params.isRefundRequest) return 'refund';
  if (params.isPrescription) return 'prescription';
  if (params.course) return 'course';
  if (params.isFreeScheduled) return 'freeSession';
  if (params.event) return 'event';
  if (params.isInstant) return 'instant';
  return params.programName ? 'program' : 'session';
}
