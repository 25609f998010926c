export { HalvioPlusCount } from './HalvioPlusCount';
export { HalvioPlusSubscriptionModal } from './HalvioPlusSubscriptionModal';
export { getSessionsLabel } from './sessions-label';
