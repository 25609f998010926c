import { useRouteParams } from '@/foundation/navigation/hooks';
import { ClinicConsultantsHOC } from './clinic-list/ClinicConsultantsHOC';
import { ConsultantsV2HOC } from './main-list/ConsultantsV2HOC';

/** The list of a clinic where the route names one, otherwise the list of all consultants. */
export default function ConsultantsScreen() {
  const { mainClinics, subClinics } = useRouteParams<'new-consultants-screen'>();
  return mainClinics || subClinics ? <ClinicConsultantsHOC /> : <ConsultantsV2HOC />;
}
