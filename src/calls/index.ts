export { CallKeepPermissionModal } from './background/CallKeepPermissionModal';
export { hasPhoneAccount } from './phone-account';
