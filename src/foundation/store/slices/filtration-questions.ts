import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useAppSelector } from '../hooks';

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
  value?: string | number[];
  min?: number;
  max?: number;
};

export type FiltrationQuestionsState = Record<HelpFiltrationQuestion, HelpFiltrationChoice[]> & {
  currentKey: HelpFiltrationQuestion;
  currentIndex: number;
  disableGoToNextScreen: boolean;
  selectedConsultantId: string | null;
};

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
  currentKey: 'time',
  currentIndex: 0,
  disableGoToNextScreen: false,
  selectedConsultantId: null,
};

const steps: HelpFiltrationQuestion[] = [
  'mainProblems',
  'subProblems',
  'favoriteConsultant',
  'consultantGender',
  'appointmentsLanguage',
  'consultantExpertise',
  'consultantType',
  'yourBudget',
];

type Answer = {
  value?: HelpFiltrationChoice;
  isMultiChoice?: boolean;
  key?: HelpFiltrationQuestion;
  /** Empties the question instead of answering it. */
  setCurrentFilter?: boolean;
};

function answer(chosen: HelpFiltrationChoice[], { value, isMultiChoice, setCurrentFilter }: Answer) {
  if (setCurrentFilter || !value) return [];
  if (!isMultiChoice) return [value];
  // The server gives some ids as numbers and others as texts.
  const others = chosen.filter(({ id }) => String(id) !== String(value.id));
  return others.length < chosen.length ? others : [...chosen, value];
}

const slice = createSlice({
  name: 'helpFiltrationQuestionsSlice',
  initialState,
  reducers: {
    setFilter(state, { payload }: PayloadAction<Answer>) {
      const key = payload.key ?? state.currentKey;
      state[key] = answer(state[key], payload);
    },
    setCurrentIndex(state, { payload }: PayloadAction<{ currentIndex: number }>) {
      const key = steps[payload.currentIndex];
      if (!key) return;
      state.currentIndex = payload.currentIndex;
      state.currentKey = key;
    },
    setDisableToNextFilter(state, { payload }: PayloadAction<{ disableToNextFilter: boolean }>) {
      state.disableGoToNextScreen = payload.disableToNextFilter;
    },
    setSelectedConsultantId(state, { payload }: PayloadAction<string | null>) {
      state.selectedConsultantId = payload;
    },
    resetFilter: () => initialState,
  },
});

export const filtrationQuestionsReducer = slice.reducer;
export const { setFilter, setCurrentIndex, setDisableToNextFilter, setSelectedConsultantId, resetFilter } =
  slice.actions;

export const useHelpFiltrationQuestionsSelector = () => useAppSelector((state) => state.filtrationQuestions);
