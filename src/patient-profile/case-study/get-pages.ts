/*
 * Builds the questionnaire as plain data: an ordered list of pages, each with its questions,
 * answers and hints. Small helpers turn stored values into worded answers and fill in the common
 * fields of a question. The basic pages about a member come first and have negative ids, the
 * general ones count up from '0'. The ids and question keys are also what the rules in asked-pages
 * refer to, so renaming one here means changing it there too.
 */
import { type FamilyMemberRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { maritalStatuses, qualifications, yesOrNo } from '../answers/stored-choices';
import { type CaseStudyPage, type CaseStudyQuestion } from './types';

/**
 * Ties the names to the texts, so an answer without wording fails to compile.
 */
type AnswerName = keyof typeof strings.caseStudyAnswers;
type Worded =
  { key: 'yes' | 'no' } | { key: (typeof maritalStatuses | typeof qualifications)[number]['key'] };

/**
 * For choices whose stored value differs from the key of their wording. Just the value is
 * recorded, so an answer survives a change of language.
 */
const worded = (choices: readonly (Worded & { value: string })[]) =>
  choices.map(({ value, key }) => ({ value, text: strings[key] }));
/**
 * Here the name is both the stored value and the key of its text, so renaming one also changes
 * what is recorded.
 */
const named = (...names: AnswerName[]) =>
  names.map((value) => ({ value, text: strings.caseStudyAnswers[value] }));

/**
 * The title is given flat and moved into `questionTitle` by `ask`, which is why the nested field
 * is left out.
 */
type More = Omit<Partial<CaseStudyQuestion>, 'questionTitle'> & { title?: string };

/**
 * The key doubles as the id, so it must not repeat within a page. Without a `questionType` the
 * question is drawn as a choice of one answer. The extra fields are spread last and win over the
 * ones set here.
 */
const ask = (questionKey: string, text: string, { title, ...more }: More = {}): CaseStudyQuestion => ({
  id: questionKey,
  questionKey,
  questionTitle: { title, text },
  ...more,
});
/**
 * `more` comes after the type, so a caller could still override it.
 */
const write = (questionKey: string, text: string, more?: More) =>
  ask(questionKey, text, { questionType: 'text-input', ...more });

/** Work and marriage are not asked about below this age. */
const ADULT = 18;

/** What patients are asked about themselves in the personal questions. */
function basicPages({ name, age }: FamilyMemberRecord): CaseStudyPage[] {
  const texts = strings.memberQuestions;
  const answers = worded(yesOrNo);
  // A page with a single text question, used for the details that follow a "yes" on the page
  // before.
  const detail = (id: string, pageKey: string, text: string) => ({
    id,
    pageKey,
    questions: [write(pageKey, text)],
  });
  // Left out when the age is below 18: '16' skips both pages, '18' keeps them. An age that is no
  // number gives NaN, for which the comparison is false, so the pages are kept.
  const forAdults: CaseStudyPage[] = [
    { id: '-13', questions: [ask('isWork', texts.isWork(name), { answers })] },
    {
      id: '-12',
      questions: [ask('martialStatus', texts.martialStatus(name), { answers: worded(maritalStatuses) })],
    },
  ];
  // The order of this list is the order of asking; the ids aren't sorted. The negative ids matter,
  // because askedPages drops them unless the basic questions are wanted. The likely year of birth
  // is the current year less the age, so it can be one year late when this year's birthday is
  // still to come.
  return [
    { id: '-16', questions: [ask('didReviewPsychology', texts.didReviewPsychology(name), { answers })] },
    detail('-15', 'oldDiagnosis', texts.oldDiagnosis),
    ...(Number(age) < ADULT ? [] : forAdults),
    { id: '-11', questions: [ask('didUseMedicin', texts.didUseMedicin(name), { answers })] },
    detail('-10', 'oldMedicin', texts.oldMedicin),
    {
      id: '-9',
      questions: [ask('qualification', texts.qualification(name), { answers: worded(qualifications) })],
    },
    { id: '-8', questions: [ask('familyPsycologyHistory', texts.familyPsycologyHistory, { answers })] },
    detail('-7', 'familyHistoryDiagnosis', texts.familyHistoryDiagnosis),
    { id: '-6', questions: [ask('haveChronicDisease', texts.haveChronicDisease(name), { answers })] },
    detail('-5', 'oldDiagnosisChronicDisease', texts.oldDiagnosisChronicDisease),
    {
      id: '-4',
      questions: [
        ask('subjectedToDomesticViolence', texts.subjectedToDomesticViolence(name), {
          answers,
          hint: { text: texts.violenceHint(name), danger: 'violence' },
        }),
      ],
    },
    {
      id: '-2',
      questions: [
        ask('suicidalThoughts', texts.suicidalThoughts(name), {
          answers,
          hint: { text: texts.suicideHint(name), danger: 'suicide' },
        }),
        ask('suicidalPlans', texts.suicidalPlans, { answers }),
      ],
    },
    {
      id: '-1',
      questions: [
        ask('yearOfBirth', texts.yearOfBirth(name), {
          questionType: 'picker',
          likelyYear: new Date().getFullYear() - Number(age),
        }),
      ],
    },
  ];
}

/** All questions, in the current language. The answers decide which of them are asked. */
export function getPages(member: FamilyMemberRecord | null): CaseStudyPage[] {
  // The texts are read on each call, so pages built earlier keep the old wording after a change of
  // language.
  const texts = strings.caseStudyQuestions;
  const answers = worded(yesOrNo);
  // Makes three answers, and completesPage counts on that: 'no-prefer' turns the page just when
  // there are exactly three.
  const orNot = [...answers, { value: 'no-prefer', text: strings.dontPreferToAnswer }];
  const times = named('once', 'sometimes', 'often', 'always');
  // Shared by the opening questions of pages '3' and '4'. The const assertion keeps `danger` a
  // literal instead of a plain string.
  const help = { text: texts.suicideHint, danger: 'suicide' } as const;
  // Without a member the list starts at '0'. On a page that hides its further questions, the one
  // that opens them must come first, because the rules look at the first question alone. Page '16'
  // has no questions, since relatives are entered there instead. The last page depends on no
  // earlier answer, so it is asked whatever was chosen before.
  return [
    ...(member ? basicPages(member) : []),
    {
      id: '0',
      questions: [write('mainComplain', texts.mainComplain, { placeholder: texts.mainComplainPlaceholder })],
    },
    {
      id: '1',
      questions: [
        ask('complainDuration', texts.complainDuration, {
          answers: named('days', 'weeks', 'months', 'years'),
        }),
      ],
    },
    {
      id: '2',
      questions: [
        ask('symptoms', texts.symptoms, {
          title: texts.symptomsTitle,
          questionType: 'mcq',
          answers: named('sleep', 'appetite', 'energy', 'focus', 'sadness', 'worry', 'anger', 'withdrawal'),
        }),
      ],
    },
    {
      id: '3',
      questions: [
        ask('haveYouThinkSuicide', texts.haveYouThinkSuicide, { answers: orNot, hint: help }),
        ask('suicideThoughtsTimes', texts.suicideThoughtsTimes, { answers: times }),
      ],
    },
    {
      id: '4',
      goToNext: false,
      questions: [
        ask('suicidePlan', texts.suicidePlan, { answers: orNot, hint: help }),
        ask('suicideAttempt', texts.suicideAttempt, { answers: orNot }),
      ],
    },
    {
      id: '5',
      questions: [
        ask('haveYouThinkHarmSomeone', texts.haveYouThinkHarmSomeone, {
          answers: orNot,
          hint: { text: texts.harmHint, danger: 'harm' },
        }),
        ask('harmThoughtsTimes', texts.harmThoughtsTimes, { answers: times }),
      ],
    },
    { id: '6', questions: [write('harmThoughtsCause', texts.harmThoughtsCause)] },
    {
      id: '7',
      questions: [
        ask('sleep', texts.sleep, {
          answers: named('sleepsWell', 'fallsAsleepLate', 'wakesUp', 'sleepsLong'),
        }),
      ],
    },
    {
      id: '8',
      questions: [
        ask('support', texts.support, {
          title: texts.symptomsTitle,
          questionType: 'mcq',
          answers: named('family', 'friends', 'colleagues', 'professionals', 'nobody'),
        }),
      ],
    },
    {
      id: '9',
      questions: [
        ask('facingDisease', texts.facingDisease, { answers }),
        ask('diseaseTreated', texts.diseaseTreated, { answers }),
      ],
    },
    { id: '10', questions: [write('diseaseDetails', texts.diseaseDetails)] },
    {
      id: '11',
      questions: [
        ask('useSubstances', texts.useSubstances, { answers: orNot }),
        ask('substances', texts.substances, {
          questionType: 'mcq',
          answers: named('smoking', 'alcohol', 'pills', 'drugs', 'otherHabit'),
        }),
      ],
    },
    {
      id: '12',
      questions: [
        ask('growWith', texts.growWith, { answers: named('bothParents', 'mother', 'father', 'others') }),
        write('growWithExplanation', texts.growWithExplanation),
      ],
    },
    {
      id: '13',
      questions: [
        ask('lostSomeone', texts.lostSomeone, { answers }),
        write('lossDetails', texts.lossDetails),
      ],
    },
    {
      id: '14',
      questions: [
        ask('hardExperience', texts.hardExperience, {
          answers: orNot,
          hint: { text: texts.hardExperienceHint, danger: 'violence' },
        }),
        write('hardExperienceDetails', texts.hardExperienceDetails),
      ],
    },
    {
      id: '15',
      questions: [
        write('orderBetweenBrothers', texts.orderBetweenBrothers, {
          placeholder: texts.orderBetweenBrothersPlaceholder,
        }),
      ],
    },
    { id: '16', questionKey: 'familyMember', pageTitle: { text: texts.relatives }, questions: [] },
    { id: '17', isLastPage: true, questions: [write('expectations', texts.expectations)] },
  ];
}
