export { getResultText } from '../scales/meanings';
