import { type Action, combineReducers, type ThunkDispatch } from '@reduxjs/toolkit';
import { appointmentTagReducer } from './slices/appointment-tag';
import { audioReducer } from './slices/audio';
import { authReducer } from './slices/auth';
import { callAppointmentReducer } from './slices/call-appointment';
import { communityReducer } from './slices/community';
import { consultantsFiltersReducer } from './slices/consultants-filters';
import { currentAppointmentReducer } from './slices/current-appointment';
import { currentClinicReducer } from './slices/current-clinic';
import { eventMeetingReducer } from './slices/event-meeting';
import { filtrationQuestionsReducer } from './slices/filtration-questions';
import { halvioPlusModalReducer } from './slices/halvio-plus-modal';
import { homeInstantModalReducer } from './slices/home-instant-modal';
import { instantImagesReducer } from './slices/instant-images';
import { myFamilyMembersReducer } from './slices/my-family-members';
import { myReferralKeyReducer } from './slices/my-referral-key';
import { networkReducer } from './slices/network';
import { patientProfileReducer } from './slices/patient-profile';
import { rtlReducer } from './slices/rtl';
import { molReducer, psychologicalReducer } from './slices/scales/factor-scales';
import {
  generalizedAnxietyReducer,
  questionnaireInterpretationReducer,
  selfEsteemReducer,
  yBocsReducer,
} from './slices/scales/named-scales';
import {
  burnoutReducer,
  loveLangReducer,
  marriageProblemReducer,
  marriageReadinessReducer,
  npdReducer,
  shynessReducer,
} from './slices/scales/open-scales';
import { seenStoriesReducer } from './slices/seen-stories';
import { snackBarStatusReducer } from './slices/snack-bar-status';
import { statisticsNumbersReducer } from './slices/statistics-numbers';
import { testsRemindersReducer } from './slices/tests-reminders';
import { transferAppointmentReducer } from './slices/transfer-appointment';
import { utilsAfterSignOut, utilsReducer } from './slices/utils';
import { type AuthSession } from './types';

const plain = {
  auth: authReducer,
  rtl: rtlReducer,
  testsReminders: testsRemindersReducer,
  halvioPlusModal: halvioPlusModalReducer,
  callAppointment: callAppointmentReducer,
  currentAppointment: currentAppointmentReducer,
  consultantsFilters: consultantsFiltersReducer,
  homeInstantModal: homeInstantModalReducer,
  eventMeeting: eventMeetingReducer,
  myFamilyMembers: myFamilyMembersReducer,
  myReferralKey: myReferralKeyReducer,
  network: networkReducer,
  patientProfile: patientProfileReducer,
  seenStories: seenStoriesReducer,
  statisticsNumbers: statisticsNumbersReducer,
  GeneralizedAnxietyDisorderAssessment: generalizedAnxietyReducer,
  QuestionnaireInterpretation: questionnaireInterpretationReducer,
  selfEsteemAssessment: selfEsteemReducer,
  Y_BOCS_Assessment: yBocsReducer,
  burnoutAssessment: burnoutReducer,
  shynessScale: shynessReducer,
  npd: npdReducer,
  loveLang: loveLangReducer,
  mol: molReducer,
  psychological: psychologicalReducer,
  marriageProblem: marriageProblemReducer,
  marriageReadiness: marriageReadinessReducer,
};

const named = {
  community: communityReducer,
  appointmentTag: appointmentTagReducer,
  transferAppointment: transferAppointmentReducer,
  currentClicic: currentClinicReducer,
  filtrationQuestions: filtrationQuestionsReducer,
  utils: utilsReducer,
  snackBarStatus: snackBarStatusReducer,
  instantImages: instantImagesReducer,
  audio: audioReducer,
};

type SliceName =
  | 'communitySlice'
  | 'appointmentTagSlice'
  | 'transferAppointmentSlice'
  | 'currentClicic'
  | 'helpFiltrationQuestionsSlice'
  | 'utils'
  | 'snackBarStatusSlice'
  | 'instanceImagesSlice'
  | 'audio';

type PlainAction = Parameters<(typeof plain)[keyof typeof plain]>[1];
type NamedAction = { type: `${SliceName}/${string}`; payload?: unknown };

/** What may be dispatched, so that a mistyped action fails the type check instead of doing nothing. */
export type AppAction = PlainAction | NamedAction;

const slices = combineReducers({ ...plain, ...named });

export type RootState = ReturnType<typeof slices>;
export type AppDispatch = ThunkDispatch<RootState, undefined, AppAction>;
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

/** Only what belongs to the device and to the service is left for the patient who signs in next. */
const afterSignOut = (state: RootState): Partial<RootState> => ({
  rtl: state.rtl,
  testsReminders: { ...state.testsReminders, owner: state.auth.user?.user.id ?? state.testsReminders.owner },
  halvioPlusModal: state.halvioPlusModal,
  network: state.network,
  statisticsNumbers: state.statisticsNumbers,
  utils: utilsAfterSignOut(state.utils),
});

/** Reminders tell which self-assessments somebody takes: only the same patient finds them again. */
function atSignIn(state: RootState, session: AuthSession): Partial<RootState> {
  const { owner } = state.testsReminders;
  return owner && owner !== session.user.id ? { ...state, testsReminders: undefined } : state;
}

function before(state: RootState, action: AppAction): Partial<RootState> {
  if (action.type === 'auth-reset') return afterSignOut(state);
  return action.type === 'auth-user' ? atSignIn(state, action.payload as AuthSession) : state;
}

export function appReducer(state: RootState | undefined, action: Action): RootState {
  const kept = state && before(state, action as AppAction);
  return slices(kept as RootState | undefined, action as Parameters<typeof slices>[1]);
}
