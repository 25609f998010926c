export { EndorsementSheet } from './approvals/EndorsementSheet';
export { GeneralApprovalConfirmModal } from './approvals/GeneralApprovalConfirmModal';
export { acknowledge, agreeByBooking, sign } from './approvals/record-approval';
export { EndorsementModal } from './guardian/EndorsementModal';
export { Uder18AgeModal } from './guardian/Uder18AgeModal';
