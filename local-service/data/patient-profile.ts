/*
 * Holds what patients have answered about themselves, the declarations they signed and the goals
 * they can pick. Short profiles are derived from the list of people and come first in the map; the
 * detailed ones follow, because a map keeps the last entry for a key.
 */
import { defineData, idOf, text } from '../records';
import { SON_ID } from './business';
import { patients } from './people';
import { PATIENT_ID } from './server';

/**
 * The answers are the strings 'true' and 'false', not booleans, so a plain truth test would take
 * both for yes.
 */
const DAY_OFF = { isWork: 'false', martialStatus: 'single', qualification: 'preparatory-school' };

/**
 * Makes one map entry. The year is the last four characters of the date: '21/09/1988' gives 1988.
 * A date that ends otherwise would give a wrong year or NaN.
 */
const basics = (id: string, gender: unknown, birthDate: unknown): [string, Record<string, unknown>] => [
  id,
  { gender, yearOfBirth: Number(String(birthDate).slice(-4)) },
];

/** A goal in the patient's own words. */
const OTHER_GOAL = -1;

/**
 * The last goal gets OTHER_GOAL as its id because of its position, so new goals belong before it.
 */
export default defineData(() => ({
  /** What patients have answered, by the person whom it is about: themselves or a member of the family. */
  profiles: new Map<string, Record<string, unknown>>([
    ...patients()
      .filter(({ hasBasicPatientProfileData }) => hasBasicPatientProfileData)
      .map(({ id, gender, date_of_birth }) => basics(id, gender, date_of_birth)),
    [
      PATIENT_ID,
      {
        gender: 'female',
        isWork: 'true',
        martialStatus: 'marriage',
        didReviewPsychology: 'true',
        oldDiagnosis: 'قلق عام',
        didUseMedicin: 'false',
        oldMedicin: '',
        qualification: 'bachelor',
        familyPsycologyHistory: 'false',
        familyHistoryDiagnosis: '',
        haveChronicDisease: 'false',
        oldDiagnosisChronicDisease: '',
        subjectedToDomesticViolence: 'false',
        suicidalThoughts: 'false',
        suicidalPlans: 'false',
        yearOfBirth: 1994,
        howYouKnowUS: 'OTHER',
      },
    ],
    [SON_ID, { ...DAY_OFF, gender: 'male', didReviewPsychology: 'false', yearOfBirth: 2017 }],
  ]),
  /** The declaration that was signed last, by the person whom it is about. */
  declarations: new Map<string, Record<string, unknown>>(),
  goals: [
    text('نوم أفضل', 'Better sleep'),
    text('قلق أقل', 'Less anxiety'),
    text('علاقات أقرب', 'Closer relationships'),
    text('ثقة أكبر بالنفس', 'More self-confidence'),
    text('توازن بين العمل والحياة', 'Balance of work and life'),
    text('التعامل مع الحزن', 'Coping with grief'),
    text('فهم نفسي أكثر', 'Understanding myself better'),
    text('هدف آخر', 'Something else'),
  ].map((name, at, all) => ({ _id: at === all.length - 1 ? OTHER_GOAL : idOf('goal', name.en), name })),
}));
