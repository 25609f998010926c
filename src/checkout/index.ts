export * from './icons';
export { type ApplePayData, prepareApplePayData } from './purchase/apple-pay';
export { ConsultantsImages, getConsultantProfileImage } from './sections/ConsultantsImages';
export { FirstTimePromoCode } from './sections/FirstTimePromoCode';
export { PaymentMethods } from './sections/PaymentMethods';
export { TestsDetailsModal } from './sections/TestsDetailsModal';
