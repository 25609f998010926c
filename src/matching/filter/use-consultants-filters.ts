import { useAppSelector } from '@/foundation/store';
import {
  useAppointmentPriceRanges,
  useBusinessTypes,
  useFindConsultantType,
  useFindLangSettings,
  useSubcategories,
  useSubtypes,
} from '@/server/consultants';
import { useClinicPrices } from '../use-clinic-prices';
import { type FilterParams, filterSections } from './sections';

/** What the filter screen offers, once the server has told. */
export function useConsultantsFilters(list: FilterParams) {
  const typeId = useAppSelector(({ consultantsFilters }) => consultantsFilters.selectedItems.typeId);
  const languages = useFindLangSettings();
  const types = useFindConsultantType();
  const subcategories = useSubcategories();
  const businessTypes = useBusinessTypes();
  const subtypes = useSubtypes(typeId);
  const ranges = useAppointmentPriceRanges();
  const clinicPrices = useClinicPrices(list);

  const needed = [languages, types, subcategories];
  // Prices stand above all others, which shouldn't move under the finger when they come.
  const isWaiting = ranges.isLoading && !ranges.isError && !ranges.isPaused;
  const isReady = languages.data && types.data && subcategories.data && !isWaiting;
  const questions = isReady
    ? filterSections(
        {
          languages: languages.data!,
          types: types.data!,
          subcategories: subcategories.data!,
          businessTypes: businessTypes.data,
          subtypes: {
            options: subtypes.data ?? [],
            isLoading: subtypes.isLoading && !subtypes.isError && !subtypes.isPaused,
          },
          hasPrices: Boolean((clinicPrices ?? ranges.data)?.length),
        },
        list,
      )
    : [];
  return {
    questions,
    loading: !isReady,
    isPaused: needed.some((query) => query.isPaused && !query.data),
    isError: needed.some(({ isError }) => isError),
    retry: () => needed.filter(({ isError }) => isError).forEach((query) => void query.refetch()),
  };
}
