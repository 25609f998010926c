export { prepareApplePayData } from './apple-pay';
export { readWalletTransaction } from './follow-payment';
export { type PaymentOutcome, PurchaseFailure, readPurchase, type ReplyKind } from './post-payment';
export { type SentPayment, sentPayments } from './sent-payments';
export { type Payment, usePayment } from './use-payment';
