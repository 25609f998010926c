/** What other features use of sign-in. The sign-in pages themselves load when a sheet opens. */
export { ChooseOtpMethodModal } from './channel/ChooseOtpMethodModal';
export { checkErrorText } from './code/check-error-text';
export { CODE_LENGTH } from './code/code-length';
export { CodeBoxes } from './code/CodeBoxes';
export { Curser } from './code/Curser';
export { Timer } from './code/Timer';
export { type Country } from './countries/country';
export { countryOfNumber } from './countries/country-of-number';
export { CountryRow } from './login/CountryRow';
export {
  internationalNumber,
  isPossibleNumber,
  nationalNumber,
  readPhoneField,
} from './login/national-number';
export { NoUserLoginModal } from './guest-prompt/NoUserLoginModal';
export { OnBoardingModals } from './onboarding/OnBoardingModals';
export { ErrorLine } from './pager/ErrorLine';
export { useFocusWhenActive } from './pager/use-focus-when-active';
export { identifyPatient } from './profile/identify-patient';
export { SuccessUpdateProfileModal } from './profile/SuccessUpdateProfileModal';
export { type VerifyIdentity } from './identity/pages/ModalFooter';
export { getYears } from './identity/birth-date';
export { verifyIdApi } from './identity/verify-id-api';
