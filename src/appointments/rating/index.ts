export { FollowUpModal } from './FollowUpModal';
export { RateModal } from './RateModal';
