/**
 * Holds the consultant filters twice: the selection being edited and the one applied last, each
 * with its count. Choosing or resetting an item changes only the edited copy. Setting `filterNow`
 * to true copies it to the old pair, which `appliedSelection` hands to lists, and
 * 'set-old-values-in-state' copies that pair back over the edits. The two name arrays give both
 * the types and the runtime split between filters that hold one value and those that hold a list.
 */
const single = ['language', 'speciality', 'typeId', 'subTypeId', 'gender'] as const;
const multiple = ['subcategory', 'subTypes', 'businessType'] as const;

type SingleChoiceFilter = (typeof single)[number];
export type MultiChoiceFilter = (typeof multiple)[number];
export type FilterItem = SingleChoiceFilter | MultiChoiceFilter | 'budget';

export type ConsultantFilterSelection = Record<SingleChoiceFilter, string | null> &
  Record<MultiChoiceFilter, string[]> & {
    /** Lowest and highest price, or nothing. */
    budget: number[];
  };

type ConsultantsFiltersState = {
  selectedItems: ConsultantFilterSelection;
  selectedItemsCount: number;
  /** The selection was applied, not only made. */
  filterNow: boolean;
  /** What was applied last: lists go by it, and it comes back when later changes are given up. */
  oldSelectedItems: ConsultantFilterSelection;
  oldSelectedItemsCount: number;
};

type ConsultantsFiltersAction =
  | { type: 'set-selected-items'; itemType: 'budget'; value: number[] }
  | { type: 'set-selected-items'; itemType: SingleChoiceFilter | MultiChoiceFilter; value: string }
  | { type: 'reset-selected-items'; itemType: FilterItem }
  | { type: 'set-filter-now'; value: boolean }
  | { type: 'set-old-values-in-state' }
  | { type: 'clear-selected-items' };

const noSelection: ConsultantFilterSelection = {
  language: null,
  speciality: null,
  typeId: null,
  subTypeId: null,
  gender: null,
  subcategory: [],
  subTypes: [],
  businessType: [],
  budget: [],
};

const initialState: ConsultantsFiltersState = {
  selectedItems: noSelection,
  selectedItemsCount: 0,
  filterNow: false,
  oldSelectedItems: noSelection,
  oldSelectedItemsCount: 0,
};

/**
 * The cast widens the tuple so that `includes` accepts any filter name. 'budget' gives false here
 * too, so `choose` has to deal with it first.
 */
const isMultiple = (item: FilterItem): item is MultiChoiceFilter =>
  (multiple as readonly string[]).includes(item);

/**
 * Single choices and the budget count once, lists by element: a language, two `subTypes` and a
 * budget of [100, 300] give 1 + 2 + 1 = 4.
 */
function countSelection(selection: ConsultantFilterSelection) {
  const singles = single.filter((item) => selection[item]).length;
  const elements = multiple.reduce((count, item) => count + selection[item].length, 0);
  return singles + elements + (selection.budget.length ? 1 : 0);
}

function choose(selection: ConsultantFilterSelection, item: FilterItem, value: string | number[]) {
  // Only the budget comes as an array, so the value's shape tells it apart. It replaces the old
  // range instead of toggling, and an empty array clears it.
  if (Array.isArray(value)) return { ...selection, budget: value };
  // Choosing the held value again clears it: 'x' over 'x' gives null, 'y' over 'x' gives 'y'.
  if (!isMultiple(item)) return { ...selection, [item]: selection[item] === value ? null : value };
  const chosen = selection[item];
  const others = chosen.filter((element) => element !== value);
  // A shorter list means that the value was there and is now taken out; otherwise it goes last.
  // ['a', 'b'] with 'b' gives ['a'], with 'c' gives ['a', 'b', 'c'].
  return { ...selection, [item]: others.length < chosen.length ? others : [...chosen, value] };
}

/**
 * Counts anew with each change, so the count can't drift from the selection.
 */
const withSelection = (state: ConsultantsFiltersState, selectedItems: ConsultantFilterSelection) => ({
  ...state,
  selectedItems,
  selectedItemsCount: countSelection(selectedItems),
});

export function consultantsFiltersReducer(
  state = initialState,
  action: ConsultantsFiltersAction,
): ConsultantsFiltersState {
  switch (action.type) {
    case 'set-selected-items':
      return withSelection(state, choose(state.selectedItems, action.itemType, action.value));
    case 'reset-selected-items':
      return withSelection(state, {
        ...state.selectedItems,
        [action.itemType]: noSelection[action.itemType],
      });
    // Only true takes the snapshot. False leaves the old pair alone: `appliedSelection` then gives
    // null, but the earlier choice can still be brought back.
    case 'set-filter-now':
      return {
        ...state,
        filterNow: action.value,
        ...(action.value && {
          oldSelectedItems: state.selectedItems,
          oldSelectedItemsCount: state.selectedItemsCount,
        }),
      };
    case 'set-old-values-in-state':
      return {
        ...state,
        selectedItems: state.oldSelectedItems,
        selectedItemsCount: state.oldSelectedItemsCount,
      };
    // Drops the applied selection too and turns `filterNow` off, which resetting items one by one
    // doesn't do.
    case 'clear-selected-items':
      return initialState;
    default:
      return state;
  }
}

/** What lists are narrowed by, or null. */
export const appliedSelection = ({ consultantsFilters }: { consultantsFilters: ConsultantsFiltersState }) =>
  consultantsFilters.filterNow ? consultantsFilters.oldSelectedItems : null;
