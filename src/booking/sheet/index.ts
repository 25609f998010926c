export { calculateCost } from './calculate-cost';
