import { FiltersList } from '@/consultants/filters/bar/FiltersList';
import { ListSheets, useListSheets } from '@/consultants/list/ListSheets';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useSubcategories } from '@/server/consultants';
import { type ClinicList } from './use-clinic-list';

/** The chips of a clinic: its own sub-categories in its own order, with the sheets that the others open. */
export function FiltersListContainer({ choices }: Pick<ClinicList, 'choices'>) {
  const { subCategories = [] } = useRouteParams<'new-consultants-screen'>();
  const { data = [], isLoading, isError } = useSubcategories();
  const sheets = useListSheets();
  return (
    <>
      <FiltersList
        AllowBack
        isFromClinics
        data={subCategories.flatMap((id) => data.find(({ _id }) => _id === id) ?? [])}
        isLoading={isLoading && !isError}
        setSubcategory={choices.setSubcategory}
        sortBy={choices.sortBy}
        isHalvioPlusConsultants={choices.isHalvioPlusConsultants}
        {...sheets.openers}
      />
      <ListSheets sheets={sheets} {...choices} />
    </>
  );
}
