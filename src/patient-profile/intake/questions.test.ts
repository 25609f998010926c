import { askedQuestions, completeAnswers, hintOf, questions } from './questions';

test.each([
  ['true', true],
  // As an older version stored it.
  [true, true],
  ['false', false],
  [undefined, false],
])('after %o to an earlier diagnosis, its words count: %s', (didReviewPsychology, counts) => {
  const answers = { didReviewPsychology, oldDiagnosis: 'anxiety' };
  expect(askedQuestions(answers).some(({ valueKey }) => valueKey === 'oldDiagnosis')).toBe(counts);
  expect(completeAnswers(answers)).toMatchObject({ oldDiagnosis: counts ? 'anxiety' : '', oldMedicin: '' });
});

test.each([
  [{ suicidalThoughts: 'true' }, 'suicide'],
  [{ suicidalThoughts: 'false', suicidalPlans: 'true' }, 'suicide'],
  [{ suicidalThoughts: 'false', subjectedToDomesticViolence: 'true' }, undefined],
])('with %o, the question about plans shows help for: %s', (answers, danger) => {
  const plans = questions.find(({ valueKey }) => valueKey === 'suicidalPlans')!;
  expect(hintOf(plans, answers)?.danger).toBe(danger);
});
