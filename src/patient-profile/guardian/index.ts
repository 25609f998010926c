export { GuardianSheets } from './GuardianSheets';
export { useGuardianCheck } from './use-guardian-check';
