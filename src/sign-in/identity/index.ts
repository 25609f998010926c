/** The identity check. Hosts only load it when it is needed. */
export { IdentitySteps, useIdentitySteps } from './IdentitySteps';
export { identityStepTitle } from './ModalHeader';
export { VerifyIdModal } from './VerifyIdModal';
export { VerifyIdModalV2 } from './VerifyIdModalV2';
