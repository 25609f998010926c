export { HalvioPlusOfferModal } from './HalvioPlusOfferModal';
