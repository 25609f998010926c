export { type PlanMessage, TreatmentPlanDetailsModal } from './offers/TreatmentPlanDetailsModal';
export { leadsToCommunity, questionAfter } from './rating/after-session';
export { useInstantTransfersListener } from './transfer/use-instant-transfers-listener';
