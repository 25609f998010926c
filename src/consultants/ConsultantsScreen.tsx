import { useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { readCardIcons } from '@/shared/consultant-card/card-icons';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ClinicConsultantsHOC } from '@/consultants/clinic-list/ClinicConsultantsHOC';
import { ConsultantsV2HOC } from '@/consultants/main-list/ConsultantsV2HOC';

// This file is there before somebody opens the list.
readCardIcons();

/** The list of a clinic where the route names one, otherwise the list of all consultants. */
export default function ConsultantsScreen() {
  const { mainClinics, subClinics, clinicName } = useRouteParams<'new-consultants-screen'>();
  usePageTitle(clinicName || strings.findConsultant);
  return mainClinics || subClinics ? <ClinicConsultantsHOC /> : <ConsultantsV2HOC />;
}
