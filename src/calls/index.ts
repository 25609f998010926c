export { CallKeepPermissionModal } from './background/CallKeepPermissionModal';
export { hasPhoneAccount } from './background/prepare-calls';
