export { PurchaseFailure } from './purchase-failure';
export type * from './records';
export * from './requests';
