export { getResultText } from '../scales/results';
