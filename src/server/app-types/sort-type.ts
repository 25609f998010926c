/** The orders of a list of courses or programs, each a piece of its address. */
export const SortType = {
  SORT_BY_RATE: '&sortByRate=true',
  ASC_SORT_BY_PRICE: '&sortByPrice=ASC',
  DESC_SORT_BY_PRICE: '&sortByPrice=DESC',
  SORT_BY_SUBSCRIPTIONS: '&sortBySubscriptions=true',
  NOT_USED_YET: '',
} as const;
export type SortType = (typeof SortType)[keyof typeof SortType];
