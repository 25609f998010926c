export { DeleteAccountModal } from './DeleteAccountModal';
export { DeleteAccountSection } from './DeleteAccountModal';
export { LogoutSection } from './LogoutSection';
