export { firstTotal } from './first-total';
