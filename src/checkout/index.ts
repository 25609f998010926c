export { FirstTimePromoCode } from './sections/FirstTimePromoCode';
export { useFirstTimePromo } from './sections/use-first-time-promo';
