export { CallKeepPermissionModal } from './background/CallKeepPermissionModal';
