export { prepareApplePayData } from './apple-pay';
export { readWalletTransaction } from './follow-payment';
export { PurchaseFailure } from './post-payment';
export { type PaymentOutcome, readPurchase, type ReplyKind } from './purchase-reply';
export { type SentPayment, sentPayments } from './sent-payments';
export { type Payment, usePayment } from './use-payment';
