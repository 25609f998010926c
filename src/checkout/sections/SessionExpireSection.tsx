import { usePaymentContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { Notice } from './Notice';

/** How long a session can be used. */
export function SessionExpireSection() {
  const { selectedPackage, isInsuranceAppointment, isInsuranceInstant, isInstant } = usePaymentContext();
  const isSession = selectedPackage || isInsuranceAppointment || isInsuranceInstant || isInstant;
  return isSession ? <Notice>{strings.sessionRemainsValid}</Notice> : null;
}
