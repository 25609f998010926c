import { FiltersList } from '@/consultants/filters/bar/FiltersList';
import { typeOptions } from '@/consultants/list/consultant-types';
import { ListSheets, useListSheets } from '@/consultants/list/ListSheets';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useBusinessTypes, useFindConsultantType, useSubcategories } from '@/server/consultants';
import { type MainList } from './use-main-list';

/** The chips above the main list, with the sheets that they open. */
export function FiltersListContainer({ choices }: Pick<MainList, 'choices'>) {
  const { companyId, consultantTypeIds, promotion, selfDevelopment } =
    useRouteParams<'new-consultants-screen'>();
  const subcategories = useSubcategories();
  const businessTypes = useBusinessTypes();
  const types = useFindConsultantType();
  const sheets = useListSheets();
  return (
    <>
      <FiltersList
        AllowBack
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
        isHalvioPlusConsultants={choices.isHalvioPlusConsultants}
        {...sheets.openers}
      />
      <ListSheets sheets={sheets} {...choices} />
    </>
  );
}
