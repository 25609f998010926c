import { useCustomQuery } from '@/server/query';
import { readNames } from './consultant-record';

/** What brings people here, in a few words. */
export const useFinHelpFiltrationMainCategory = () =>
  useCustomQuery({ url: 'v2.0/api/main-categories?ignoreLimit=true', option: { select: readNames } });

/**
 * The sub-categories of some main categories; without any, those of all. They aren't stored: the key tells what the
 * patient suffers from.
 */
export function useFinHelpFiltrationSubCategory(mainCategoriesId: (string | number)[]) {
  const mainCategories = mainCategoriesId.join(',') || undefined;
  return useCustomQuery({
    url: 'v2.0/api/sub-categories',
    dependedParams: [mainCategories],
    option: { select: readNames, meta: { persist: false } },
    config: { params: { mainCategories } },
  });
}
