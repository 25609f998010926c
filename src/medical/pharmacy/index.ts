/** The medicine of a prescription at the pharmacy, for sessions and for the page after an order. */
export { PharmacyOrder } from './PharmacyOrder';
export { PrescriptionDetailsModal } from './PrescriptionDetailsModal';
