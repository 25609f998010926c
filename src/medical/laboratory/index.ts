export { TestsHomeDeliveryBanner } from './TestsHomeDeliveryBanner';
