/** What other features use of sign-in. The sign-in pages themselves load when a sheet opens. */
export { ChooseOtpMethodModal } from './channel/ChooseOtpMethodModal';
export { Curser } from './code/Curser';
export { Timer } from './code/Timer';
export { NoUserLoginModal } from './guest-prompt/NoUserLoginModal';
export { OnBoardingModals } from './onboarding/OnBoardingModals';
export { SuccessUpdateProfileModal } from './profile/SuccessUpdateProfileModal';
export { type VerifyIdentity } from './identity/pages/ModalFooter';
export { verifyIdApi } from './identity/verify-id-api';
