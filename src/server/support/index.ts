export * from './accessors';
export type * from './records';
export * from './requests';
export { useShowRefund } from './use-show-refund';
