import { useCurrentClinic } from '@/foundation/store/slices/current-clinic';
import { type ClinicOfList } from '@/shared/opened-list';

/** A clinic's own prices, unless the store speaks of another clinic. */
export function useClinicPrices({ mainClinics, subClinics }: ClinicOfList) {
  const { mainClinic, subClinic, mainClinicData } = useCurrentClinic();
  const asked = mainClinics ?? (subClinics && subClinics === subClinic ? mainClinic : undefined);
  if (!asked || mainClinicData?._id !== asked) return undefined;
  return mainClinicData.prices?.map((range, at) => ({ ...range, _id: String(at) }));
}
