export { HalvioPlusCount } from './HalvioPlusCount';
export { HalvioPlusSubscriptionContainer } from './HalvioPlusSubscriptionContainer';
export { HalvioPlusSubscriptionModal } from './HalvioPlusSubscriptionModal';
export { getSessionsLabel } from './sessions-label';
