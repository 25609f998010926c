export { EndorsementSheet } from './approvals/EndorsementSheet';
export { GeneralApprovalConfirmModal } from './approvals/GeneralApprovalConfirmModal';
export { acknowledge, agreeByBooking, sign } from './approvals/record-approval';
