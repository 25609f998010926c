export * from './accessors';
export type * from './records';
export * from './requests';
export * from './ticket-messages';
export { useShowRefund } from './use-show-refund';
