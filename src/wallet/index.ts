export { KSA_CODE } from './ksa-code';
