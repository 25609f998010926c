export { MentalHealthCard } from './MentalHealthCard';
export { getResultText } from './result-text';
