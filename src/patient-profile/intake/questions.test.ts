import { askedQuestions, completeAnswers } from './questions';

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
