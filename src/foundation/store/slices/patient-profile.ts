/** The intake questionnaire's answers, as the server's patient profile gives them. */
type ProfileAnswer = string | number | boolean | string[] | null;

/**
 * Leads from each action that sets a single answer to the field that it writes. The types and the
 * reducer's default branch both go by it, so a new answer needs one line here. Action and field
 * names can differ, as 'set-user-profile-is-working' and `isWork` do.
 */
const answerByAction = {
  'set-user-profile-gender': 'gender',
  'set-user-profile-is-working': 'isWork',
  'set-user-profile-martialStatus': 'martialStatus',
  'set-user-profile-didReviewPsychology': 'didReviewPsychology',
  'set-user-profile-subjectedToDomesticViolence': 'subjectedToDomesticViolence',
  'set-user-profile-suicidalThoughts': 'suicidalThoughts',
  'set-user-profile-suicidalPlans': 'suicidalPlans',
  'set-user-profile-did-use-medicin': 'didUseMedicin',
  'set-user-profile-qualification': 'qualification',
  'set-user-profile-oldDiagnosis': 'oldDiagnosis',
  'set-user-profile-oldDiagnosisChronicDisease': 'oldDiagnosisChronicDisease',
  'set-user-profile-oldMedicin': 'oldMedicin',
  'set-user-profile-familyPsycologyHistory': 'familyPsycologyHistory',
  'set-user-profile-familyHistoryDiagnosis': 'familyHistoryDiagnosis',
  'set-user-profile-haveChronicDisease': 'haveChronicDisease',
  'set-user-profile-yearOfBirth': 'yearOfBirth',
  'set-know-about-halvio': 'howYouKnowUS',
} as const;

type AnswerAction = keyof typeof answerByAction;

/**
 * `mainComplain` has no action of its own: it comes in only with the whole profile.
 */
export type PatientProfileState = Record<
  (typeof answerByAction)[AnswerAction] | 'mainComplain',
  ProfileAnswer
>;

export type PatientProfileAction =
  | { type: AnswerAction; payload: ProfileAnswer }
  | { type: 'set-user-profile-whole-app'; payload: Partial<PatientProfileState> }
  | { type: 'reset-user-profile-whole-app' };

const answers = [...Object.values(answerByAction), 'mainComplain'] as const;

/**
 * Drops fields that are not in `answers` and gives null for absent ones. False, 0 and empty texts
 * stay, as `??` replaces only null and undefined.
 */
const pickAnswers = (profile: Partial<PatientProfileState>) =>
  Object.fromEntries(answers.map((answer) => [answer, profile[answer] ?? null])) as PatientProfileState;

const initialState = pickAnswers({});

export function patientProfileReducer(
  state = initialState,
  action: PatientProfileAction,
): PatientProfileState {
  switch (action.type) {
    case 'set-user-profile-whole-app':
      // Replaces and doesn't merge: an answer missing from the payload becomes null even if it was
      // set before.
      return pickAnswers(action.payload);
    case 'reset-user-profile-whole-app':
      return initialState;
    default: {
      // Redux sends the actions of other slices here too. For them the lookup gives undefined,
      // whatever the types say, and the state stays as it is.
      const answer = answerByAction[action.type];
      return answer ? { ...state, [answer]: action.payload } : state;
    }
  }
}
