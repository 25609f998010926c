export { VerifyIdModal } from './VerifyIdModal';
