export { DeleteAccountModal } from './DeleteAccountModal';
export { DeleteAccountSection } from './DeleteAccountSection';
export { LogoutSection } from './LogoutSection';
