import { FiltersList } from '@/consultants/filters/bar/FiltersList';
import { typeOptions, useConsultantTypes } from '@/consultants/list/consultant-types';
import { ListSheets, useListSheets } from '@/consultants/list/ListSheets';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useBusinessTypes, useSubcategories } from '@/server/consultants';
import { type MainList } from './use-main-list';

/** The chips above the main list, with the sheets that they open. */
export function FiltersListContainer({ state }: { state: MainList }) {
  const { companyId, consultantTypeIds, promotion, selfDevelopment } =
    useRouteParams<'new-consultants-screen'>();
  const subcategories = useSubcategories();
  const businessTypes = useBusinessTypes();
  const types = useConsultantTypes();
  const sheets = useListSheets();
  return (
    <>
      <FiltersList
        AllowBack
        data={subcategories.data}
        isLoading={subcategories.isLoading && !subcategories.isError}
        setSubcategory={state.setSubcategory}
        BusinessTypesData={businessTypes.data}
        BusinessTypesIsLoading={businessTypes.isLoading && !businessTypes.isError}
        setbusinessType={state.setbusinessType}
        TypeIdData={types.data && typeOptions(types.data, Boolean(consultantTypeIds))}
        TypeIdLoading={types.isLoading && !types.isError}
        setTypeId={state.setTypeId}
        selfDevelopment={selfDevelopment}
        promotion={promotion}
        isHalvioPlusScreen={Boolean(companyId)}
        {...sheets.openers}
      />
      <ListSheets sheets={sheets} {...state} />
    </>
  );
}
