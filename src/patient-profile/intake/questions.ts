import {
  type PatientProfileAction,
  type PatientProfileState,
} from '@/foundation/store/slices/patient-profile';
import { type strings } from '@/foundation/strings';
import { type Fields } from '@/server/app-types';
import { channels } from '@/shared/channels';
import { genders, isYes, maritalStatuses, qualifications, yesOrNo } from '../answers/stored-choices';
import { type Danger } from '../answers/HelpLines';

type Texts = { [Key in keyof typeof strings]: (typeof strings)[Key] extends string ? Key : never };
type TextKey = Texts[keyof typeof strings];

export type IntakeQuestion = {
  questionKey: TextKey;
  valueKey: keyof PatientProfileState;
  /** The action that stores the answer. */
  action: Exclude<PatientProfileAction['type'], `${string}-whole-app`>;
  chooses?: readonly { value: string; key: TextKey }[];
  /** Answered by the wheel of years. */
  date?: true;
  /** Shown under "yes", with those who can help. A "yes" to the question `from` shows it at once. */
  hint?: { key: TextKey; danger: Danger; from?: keyof PatientProfileState };
  /** This one is only asked when the other question is answered with "yes". It is answered in writing. */
  detailOf?: keyof PatientProfileState;
};

export const questions: readonly IntakeQuestion[] = [
  {
    questionKey: 'didYouCheckDoctor',
    valueKey: 'didReviewPsychology',
    action: 'set-user-profile-didReviewPsychology',
    chooses: yesOrNo,
  },
  {
    questionKey: 'OldDiagnosis',
    valueKey: 'oldDiagnosis',
    action: 'set-user-profile-oldDiagnosis',
    detailOf: 'didReviewPsychology',
  },
  {
    questionKey: 'selectGender',
    valueKey: 'gender',
    action: 'set-user-profile-gender',
    chooses: genders,
  },
  {
    questionKey: 'areYouCurrentlyWorking',
    valueKey: 'isWork',
    action: 'set-user-profile-is-working',
    chooses: yesOrNo,
  },
  {
    questionKey: 'yourMaritalStatus',
    valueKey: 'martialStatus',
    action: 'set-user-profile-martialStatus',
    chooses: maritalStatuses,
  },
  {
    questionKey: 'haveYouUsedMedication',
    valueKey: 'didUseMedicin',
    action: 'set-user-profile-did-use-medicin',
    chooses: yesOrNo,
  },
  {
    questionKey: 'OldTreatment',
    valueKey: 'oldMedicin',
    action: 'set-user-profile-oldMedicin',
    detailOf: 'didUseMedicin',
  },
  {
    questionKey: 'degree',
    valueKey: 'qualification',
    action: 'set-user-profile-qualification',
    chooses: qualifications,
  },
  {
    questionKey: 'didFamilyVisitDoctorBefor',
    valueKey: 'familyPsycologyHistory',
    action: 'set-user-profile-familyPsycologyHistory',
    chooses: yesOrNo,
  },
  {
    questionKey: 'OldFamilyDiagnosis',
    valueKey: 'familyHistoryDiagnosis',
    action: 'set-user-profile-familyHistoryDiagnosis',
    detailOf: 'familyPsycologyHistory',
  },
  {
    questionKey: 'doYouHaveChronicDisease',
    valueKey: 'haveChronicDisease',
    action: 'set-user-profile-haveChronicDisease',
    chooses: yesOrNo,
  },
  {
    questionKey: 'oldDiagnosisChronicDisease',
    valueKey: 'oldDiagnosisChronicDisease',
    action: 'set-user-profile-oldDiagnosisChronicDisease',
    detailOf: 'haveChronicDisease',
  },
  {
    questionKey: 'didYouSubjectedToDomesticViolence',
    valueKey: 'subjectedToDomesticViolence',
    action: 'set-user-profile-subjectedToDomesticViolence',
    chooses: yesOrNo,
    hint: { key: 'safetyMessage', danger: 'violence' },
  },
  {
    questionKey: 'didYouSuicidalThoughts',
    valueKey: 'suicidalThoughts',
    action: 'set-user-profile-suicidalThoughts',
    chooses: yesOrNo,
  },
  {
    questionKey: 'didYouSuicidalPlans',
    valueKey: 'suicidalPlans',
    action: 'set-user-profile-suicidalPlans',
    chooses: yesOrNo,
    hint: { key: 'suicidalPlansMessage', danger: 'suicide', from: 'suicidalThoughts' },
  },
  { questionKey: 'birthDate', valueKey: 'yearOfBirth', action: 'set-user-profile-yearOfBirth', date: true },
  {
    questionKey: 'howDidYouKnowHalvioApp',
    valueKey: 'howYouKnowUS',
    action: 'set-know-about-halvio',
    chooses: channels,
  },
];

/** The questions that are asked, given what was answered so far. */
export const askedQuestions = (answers: Fields) =>
  questions.filter(({ detailOf }) => !detailOf || isYes(answers[detailOf]));

/** Whom a patient with these answers is told to call, if anybody, below the question. */
export const hintOf = ({ valueKey, hint }: IntakeQuestion, answers: Fields) =>
  hint && [valueKey, hint.from].some((key) => key && isYes(answers[key])) ? hint : undefined;

/** What is sent to the server. A detail counts only while its question is answered with "yes". */
export function completeAnswers(answers: Fields): Fields {
  const details = questions.flatMap(({ valueKey, detailOf }) =>
    detailOf ? [[valueKey, (isYes(answers[detailOf]) && answers[valueKey]) || '']] : [],
  );
  return { ...answers, ...Object.fromEntries(details) };
}
