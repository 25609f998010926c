export { HalvioPlusAfterSuccessBanner } from './HalvioPlusAfterSuccessBanner';
export { HalvioPlusBannerInsidePayment } from './HalvioPlusBannerInsidePayment';
export { HalvioPlusOfferModal } from './HalvioPlusOfferModal';
