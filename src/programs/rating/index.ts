export { ProgramOrEventRateModal, type Rated } from './ProgramOrEventRateModal';
