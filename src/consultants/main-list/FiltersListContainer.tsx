/*
 * Loads the subcategories, business types and consultant types, and passes them to the chips with
 * the choices they change. It keeps no state: a tapped chip calls a setter from choices, and the
 * list is asked for anew by the hook that owns them.
 */
import { typeOptions } from '@/consultants/list/consultant-types';
import { type OpenedList } from '@/consultants/search/use-consultants';
import { FiltersWithSheets } from '@/consultants/sheets/FiltersWithSheets';
import { useBusinessTypes, useFindConsultantType, useSubcategories } from '@/server/consultants';
import { type MainList } from './ConsultantsV2HOC';

interface FiltersListContainerProps extends Pick<MainList, 'choices'> {
  opened: OpenedList;
}

/** The chips above the main list. */
export function FiltersListContainer({ choices, opened }: FiltersListContainerProps) {
  // A companyId marks the chips as those of the Halvio Plus screen.
  const { companyId, consultantTypeIds, promotion, selfDevelopment } = opened;
  const subcategories = useSubcategories();
  const businessTypes = useBusinessTypes();
  // When the route names types, each type gets its own chip; otherwise there is one for doctors
  // and one joining the others, such as 'b,c'. An array counts as named even when empty. Until the
  // types arrive, the chips get undefined.
  const types = useFindConsultantType();
  // A failed request counts as no longer loading.
  return (
    <FiltersWithSheets
      opened={opened}
      data={subcategories.data}
      isLoading={subcategories.isLoading && !subcategories.isError}
      setSubcategory={choices.setSubcategory}
      BusinessTypesData={businessTypes.data}
      BusinessTypesIsLoading={businessTypes.isLoading && !businessTypes.isError}
      setbusinessType={choices.setbusinessType}
      TypeIdData={types.data && typeOptions(types.data, Boolean(consultantTypeIds))}
      TypeIdLoading={types.isLoading && !types.isError}
      setTypeId={choices.setTypeId}
      selfDevelopment={selfDevelopment}
      promotion={promotion}
      isHalvioPlusScreen={Boolean(companyId)}
      sortBy={choices.sortBy}
      setSortBy={choices.setSortBy}
      isHalvioPlusConsultants={choices.isHalvioPlusConsultants}
      setIsHalvioPlusConsultants={choices.setIsHalvioPlusConsultants}
    />
  );
}
