export { HalvioPlusBannerInsidePayment } from './HalvioPlusBannerInsidePayment';
export { HalvioPlusSubscriptionContainer } from './HalvioPlusSubscriptionContainer';
