/*
 * Collects the answers to the help questions as one list of choices for each question. `setFilter`
 * passes the question's present list through `answer`, which replaces or toggles, and
 * `resetFilter` starts from empty lists and lays any given answers over them.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useAppSelector } from '../hooks';

/**
 * Each key equals its value, so the type taken from the keys fits the values too.
 */
export const HelpFiltrationQuestionsType = {
  medicine: 'medicine',
  time: 'time',
  mainProblems: 'mainProblems',
  subProblems: 'subProblems',
  favoriteConsultant: 'favoriteConsultant',
  consultantGender: 'consultantGender',
  appointmentsLanguage: 'appointmentsLanguage',
  consultantExpertise: 'consultantExpertise',
  consultantType: 'consultantType',
  yourBudget: 'yourBudget',
} as const;

export type HelpFiltrationQuestion = keyof typeof HelpFiltrationQuestionsType;

export type HelpFiltrationChoice = {
  id: string | number;
  title?: string;
  /** What the choice means. */
  hint?: string;
  value?: string | number[];
  min?: number;
  max?: number;
};

/** The chosen answers by question. */
export type FiltrationQuestionsState = Record<HelpFiltrationQuestion, HelpFiltrationChoice[]>;

const initialState: FiltrationQuestionsState = {
  medicine: [],
  time: [],
  mainProblems: [],
  subProblems: [],
  favoriteConsultant: [],
  consultantGender: [],
  appointmentsLanguage: [],
  consultantExpertise: [],
  consultantType: [],
  yourBudget: [],
};

type Answer = { key: HelpFiltrationQuestion; value: HelpFiltrationChoice; isMultiChoice?: boolean };

function answer(chosen: HelpFiltrationChoice[], { value, isMultiChoice }: Answer) {
  // A single choice is replaced, not toggled: choosing it again keeps it.
  if (!isMultiChoice) return [value];
  // The server gives some ids as numbers and others as texts.
  const others = chosen.filter(({ id }) => String(id) !== String(value.id));
  // If nothing was filtered out the choice is new and goes last; otherwise it is taken back. With
  // ids 1 and 2 held, '2' leaves 1, and 3 gives 1, 2, 3.
  return others.length < chosen.length ? others : [...chosen, value];
}

const slice = createSlice({
  name: 'helpFiltrationQuestionsSlice',
  initialState,
  reducers: {
    // `answer` builds a new list, and assigning it to the draft leaves the lists of the other
    // questions the same objects.
    setFilter(state, { payload }: PayloadAction<Answer>) {
      state[payload.key] = answer(state[payload.key], payload);
    },
    /** Empties the answers, or puts back those that a reload had interrupted. */
    resetFilter: (_, { payload }: PayloadAction<Partial<FiltrationQuestionsState> | undefined>) => ({
      ...initialState,
      ...payload,
    }),
  },
});

export const filtrationQuestionsReducer = slice.reducer;
export const { setFilter, resetFilter } = slice.actions;

export const useHelpFiltrationQuestionsSelector = () => useAppSelector((state) => state.filtrationQuestions);
