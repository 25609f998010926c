import { report } from '@/foundation/analytics';
import { assessmentEvents } from '@/foundation/analytics/events/assessments';
import { patientId } from '@/foundation/here';
import { anxietyAnswers, depressionAnswers } from '@/foundation/store/slices/scales/named-scales';
import { asRecord, type Fields } from '@/server/app-types';
import { HELD, http } from '@/server/client';
import { compulsionTimes, forServer, obsessionItems, obsessionTimes, selfEsteemItems } from './items';

/** Answers by item name, as the scale's slice holds them, with the patient's consent. */
type ScaleAnswers = Fields & { acceptToShareData?: boolean | null };

const burnout = [
  'atEndOfWorkdayFeelingMentallyDrained',
  'atWorkFunctionOnAutopilot',
  'cannotControlEmotionsAtWork',
  'cannotRecoverEnergyAtOfWorkday',
  'cynicalAboutWhatMyJobMeansToOthers',
  'doNotRecognizeMyselfEmotionallyReactingAtWork',
  'feelingAnxiousOrHavingPanicAttacks',
  'feelingIndifferentAboutJob',
  'feelingPhysicallyExhaustedDuringWork',
  'feelingStrongAversionTowardsWork',
  'feelingTenseAndStressed',
  'forgetfulAndDistractedAtWork',
  'getTiredQuicklyWhenExert',
  'greatEffortJob',
  'haveMuscularPain',
  'irritableWhenThingsDoNotGoMyWayAtWork',
  'makingMistakesDuringWorkThinkingOfOtherThings',
  'mentallyExhaustedAtWork',
  'noiseAndCrowdDisturbMe',
  'oftenGetSick',
  'overreactUnintentionally',
  'struggleToFindEnthusiasmForWork',
  'struggleToThinkClearlyAtWork',
  'sufferFromHeadaches',
  'sufferFromPalpitationsOrChestPain',
  'sufferFromStomachOrIntestinalComplaints',
  'tendToWorry',
  'troubleConcentratingDuringWork',
  'troubleFallingOrStayingAsleep',
  'troubleStayingFocusedAtWork',
  'upsetOrSadWithoutKnowingWhyAtWork',
  'wakingUpWithNoEnergyForWorkday',
  'wantToBeActiveDuringWorkButCannot',
];

/** A slice also holds other values than answers. For scales with fixed items, only these are sent. */
const pick = (answers: ScaleAnswers, items: readonly string[]) =>
  Object.fromEntries(items.map((item) => [item, answers[item]]));
const withConsent = (items: readonly string[]) => (answers: ScaleAnswers) => ({
  ...pick(answers, items),
  acceptToShareData: Boolean(answers.acceptToShareData),
});
const withGivenConsent = (items: readonly string[]) => (answers: ScaleAnswers) => ({
  ...pick(answers, items),
  acceptToShareData: answers.acceptToShareData,
});
const whole = (answers: ScaleAnswers) => answers;

type Scale = {
  method?: 'post' | 'put';
  path: string;
  body: (answers: ScaleAnswers) => object;
  /** Missing for a changed submission, which belongs to the same assessment. */
  type?: string;
  score?: (reply: Fields) => unknown;
  isScore?: (score: unknown) => boolean;
};

/** For a change: whoever sends it knows where else the total stands. */
const unneeded = () => true;

const totalOf = ({ total }: Fields) => total;
const testTotalOf = ({ test }: Fields) => asRecord(test).total;

const submission =
  ({ method = 'post', path, body, type, score = totalOf, isScore = Number.isFinite }: Scale) =>
  async (answers: ScaleAnswers): Promise<Fields> => {
    const reply = asRecord((await http[method]<unknown>(`v2.0/api/tests/${path}`, body(answers), HELD)).data);
    // Without its score a result would look like the worst of all.
    if (!isScore(score(reply))) throw new Error('no-score');
    if (type) report(assessmentEvents.completed, { type, score: score(reply) });
    return reply;
  };

export const setMyQuestionnaireInterpretation = submission({
  path: 'phq',
  body: withConsent(depressionAnswers),
  type: 'PHQ',
});
export const updateMyQuestionnaireInterpretation = submission({
  method: 'put',
  path: 'phq',
  body: withConsent(depressionAnswers),
  isScore: unneeded,
});
export const setMyGeneralizedAnxietyDisorderAssessment = submission({
  path: 'gad',
  body: withConsent(anxietyAnswers),
  type: 'GAD',
});
export const updateMyGeneralizedAnxietyDisorderAssessment = submission({
  method: 'put',
  path: 'gad',
  body: withGivenConsent(anxietyAnswers),
  isScore: unneeded,
});
export const setMyOCD_TestAssessment = submission({
  method: 'put',
  path: 'ocdTest',
  body: withConsent(Object.keys(obsessionItems)),
  type: 'OCD',
});
export const setMySelfEsteemTestAssessment = submission({
  method: 'put',
  path: 'selfEsteemTest',
  body: withGivenConsent(Object.keys(selfEsteemItems)),
  type: 'selfEsteem',
});
export const setBurnoutAssessment = submission({
  method: 'put',
  path: 'burnout-test',
  body: withConsent(burnout),
  type: 'burnout',
});
export const setShynessScale = submission({ path: 'shyness-scale-tests', body: whole, type: 'shyness' });
export const setNpdScale = submission({ path: 'narcissistic-tests', body: whole, type: 'npd' });
export const setLoveLangScale = submission({
  path: 'love-language-test',
  body: whole,
  type: 'love-language',
  score: testTotalOf,
});
export const setMarriageReadiness = submission({
  path: 'marriage-readiness-test',
  body: whole,
  type: 'marriage-readiness',
  score: testTotalOf,
});
export const setMarriageProblemSolving = submission({
  path: 'marriage-problem-solving-test',
  body: whole,
  type: 'marriage-problem-solving',
  score: testTotalOf,
});
export const setMolScale = submission({
  path: 'meaning-of-life-tests',
  body: whole,
  type: 'meaning-of-life-test',
});
export const setPsychologicalScale = submission({
  path: 'psychological-wellbeing-tests',
  body: whole,
  type: 'psychological-wellbeing-test',
});

/** The answers come under the store's names. */
export const saveSelfEsteem = (answers: ScaleAnswers) =>
  setMySelfEsteemTestAssessment(forServer(answers, selfEsteemItems));

/** An answer is a place in the list of words. One that came from the server is already the word. */
const asWord = (words: readonly string[], answer: unknown) => words[answer as number] ?? answer;

/** The same for obsessions and compulsions. */
export function saveObsessions(answers: ScaleAnswers) {
  const items = forServer(answers, obsessionItems);
  return setMyOCD_TestAssessment({
    ...items,
    timeInObsessiveThoughts: asWord(obsessionTimes, items.timeInObsessiveThoughts),
    timeInCompulsiveActions: asWord(compulsionTimes, items.timeInCompulsiveActions),
    acceptToShareData: answers.acceptToShareData === true,
  });
}

/** The id is read when the answers are sent: a guest may only just have signed in. */
export const withPatient =
  (save: (answers: ScaleAnswers) => Promise<Fields>) =>
  (answers: ScaleAnswers): Promise<Fields> =>
    save({ ...answers, patientId: patientId() });

/** What the measure of a narcissistic relationship can find. */
export const relationRoles = ['narcissistic', 'neutral', 'victim'] as const;
export type RelationRole = (typeof relationRoles)[number];

export const setNRSScale = submission({
  path: 'narcissistic-relation-tests',
  body: whole,
  type: 'nrs',
  score: ({ status }) => status,
  isScore: (status) => relationRoles.includes(status as RelationRole),
});
