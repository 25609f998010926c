import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { PrimaryClinicHOC } from './ClinicList';
import { useMainClinicChoice } from './use-clinic-choice';

export default function MainClinic() {
  return (
    <AppScreenContainer>
      <AppHeader title={strings.ScheduledAppointment} />
      <PrimaryClinicHOC {...useMainClinicChoice('main-clinic').choice} />
    </AppScreenContainer>
  );
}
