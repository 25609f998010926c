/** The identity check. Hosts load it when it is wanted. */
export { IdentitySteps, useIdentitySteps } from './IdentitySteps';
export { identityStepTitle } from './ModalHeader';
export { VerifyIdModal } from './VerifyIdModal';
export { VerifyIdModalV2 } from './VerifyIdModalV2';
