export { TestsDetailsModal } from './TestsDetailsModal';
