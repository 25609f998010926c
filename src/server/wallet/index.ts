export * from './accessors';
export type * from './records';
export { readGiftCredit, readTransaction, WalletTransactionReason } from './records';
export * from './requests';
