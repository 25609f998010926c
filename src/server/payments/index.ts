export {
  checkPayment,
  type FollowedPayment,
  followPayment,
  type PaymentState,
  readWalletTransaction,
  useFollowedPayment,
} from './follow-payment';
export { locked, useLocked } from './lock';
export { type PurchaseKind, type PurchaseOutcome, readPurchase } from './purchase-reply';
export { isRefusal, type Refusal, type SentPayment, sentPayments } from './sent-payments';
