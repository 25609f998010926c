export { type PickedNumber } from './picked-number';
export { useContactsPicker } from './use-contacts-picker';
