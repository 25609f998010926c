import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { SecondaryClinicHOC } from './ClinicList';
import { useSubClinicChoice } from './use-clinic-choice';

export default function SubClinic() {
  const { mainClinicId = '', clinicTitle, subClinicCount } = useRouteParams<'sub-clinic'>();
  const choice = useSubClinicChoice(mainClinicId);
  return (
    <AppScreenContainer>
      <AppHeader title={clinicTitle || strings.ScheduledAppointment} />
      <SecondaryClinicHOC {...choice} mainClinicId={mainClinicId} subClinicCount={subClinicCount} />
    </AppScreenContainer>
  );
}
