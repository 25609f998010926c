/*
 * Turns a prescription from the server into the typed record that the list and the single read
 * share. `readPrescription` is the way in and hands the nested parts to the two readers above it;
 * the branch is read as in the pharmacy's own list.
 */
import { asFlag, asRecord, asText } from '@/server/app-types';
import { readTime } from '@/server/app-types/read-page';
import { type PharmacyBranchRecord, readPharmacyBranch } from './pharmacy';

/** Where the pharmacy's order stands; the upper-case values are the pharmacy's own. */
export type DispensingOrderStatus =
  | 'pending'
  | 'approved'
  | 'rejected'
  | 'CREATED'
  | 'READY_FOR_PICKUP_OR_DELIVERY'
  | 'DELIVERED_TO_CLIENT'
  | 'STORE_CHANGED'
  | 'CANCELLATION_REQUESTED';

export type DispensingOrder = {
  status: DispensingOrderStatus;
  orderDetails: { orderNo: string };
  branch: PharmacyBranchRecord;
};

export type MedicinePrescriptionRecord = {
  _id: string;
  createdAt: string | number;
  consultant: { name: string; profile_image: string; profile_image_hash: string } | null;
  appointment: { uniqueID: string };
  /** Whether it has been sent to a pharmacy. */
  hasDispensingOrderRequest: boolean;
  /**
   * Null if there is no order. An order can be here and still not count: `isOrdered` ignores one
   * that was rejected, unless the flag above is set.
   */
  dispensingOrder: DispensingOrder | null;
};

function readDispensingOrder(value: unknown): DispensingOrder {
  const record = asRecord(value);
  // The spread keeps the fields that aren't read here. It has to come first, so that the values
  // read below replace the raw ones.
  return {
    ...record,
    status: asText(record.status) as DispensingOrderStatus,
    orderDetails: { orderNo: asText(asRecord(record.orderDetails).orderNo) },
    branch: readPharmacyBranch(record.branch),
  };
}

function readWriter(value: unknown): MedicinePrescriptionRecord['consultant'] {
  const record = asRecord(value);
  return {
    ...record,
    name: asText(record.name),
    profile_image: asText(record.profile_image),
    profile_image_hash: asText(record.profile_image_hash),
  };
}

/**
 * A missing consultant or order becomes null, not a record of blanks. `isOrdered` takes an order
 * with any status but `rejected` as placed, so a blank one would block the prescription from being
 * ordered.
 */
export function readPrescription(value: unknown): MedicinePrescriptionRecord {
  const record = asRecord(value);
  return {
    ...record,
    _id: asText(record._id),
    createdAt: readTime(record.createdAt),
    consultant: record.consultant ? readWriter(record.consultant) : null,
    appointment: { uniqueID: asText(asRecord(record.appointment).uniqueID) },
    hasDispensingOrderRequest: asFlag(record.hasDispensingOrderRequest),
    dispensingOrder: record.dispensingOrder ? readDispensingOrder(record.dispensingOrder) : null,
  };
}
