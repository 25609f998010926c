import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ClinicConsultantsHOC } from '@/consultants/clinic-list/ClinicConsultantsHOC';
import { ConsultantsV2HOC } from '@/consultants/main-list/ConsultantsV2HOC';

/** The list of a clinic where the route names one, otherwise the list of all consultants. */
export default function ConsultantsScreen() {
  const { mainClinics, subClinics, clinicName } = useRouteParams<'new-consultants-screen'>();
  usePageTitle(clinicName || strings.findConsultant);
  return mainClinics || subClinics ? <ClinicConsultantsHOC /> : <ConsultantsV2HOC />;
}
