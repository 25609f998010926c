export { GoldenWarrantyInfoModal } from './GoldenWarrantyInfoModal';
