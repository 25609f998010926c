import { ClinicConsultantsComponent } from './ClinicConsultantsComponent';
import { useClinicList } from './use-clinic-list';

export const ClinicConsultantsHOC = () => <ClinicConsultantsComponent {...useClinicList()} />;
