import { act, waitFor } from '@testing-library/react';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService } from '@/server/testing';
import { type GuideAnswers, guideParams, useFindConsultantsGuide } from './guide';

const service = signedInService();

const always = { shuffle: true, limit: 2, removeConsultantsWithNoNearestIdleTime: true };
const choice = (id: string | number, fields: object = {}) => ({ id, ...fields });

test.each<[string, GuideAnswers, object]>([
  ['no answers', {}, {}],
  ['any gender', { consultantGender: [choice('g', { value: 'all' })] }, {}],
  [
    'beginners',
    { consultantExpertise: [choice('e', { min: 0, max: 5 })] },
    { minExperience: 0, maxExperience: 5 },
  ],
  ['no upper end', { consultantExpertise: [choice('e', { min: 10, max: 0 })] }, { minExperience: 10 }],
  [
    'several of what takes several',
    { subProblems: [choice('a'), choice('b')], appointmentsLanguage: [choice('ar'), choice('en')] },
    { subcategory: 'a,b', acceptedLanguage: 'ar,en' },
  ],
  [
    'one of each other question',
    {
      mainProblems: [choice('m')],
      favoriteConsultant: [choice('t1,t2')],
      consultantGender: [choice('g', { value: 'female' })],
      consultantType: [choice('s', { value: 'Psychological' })],
      yourBudget: [choice('b', { value: [0, 150] })],
    },
    { types: 't1,t2', gender: 'female', speciality: 'Psychological', min_cost: 0, max_cost: 150 },
  ],
  ['a clinic', { mainClinics: 'm', subClinics: 's' }, { mainClinics: 'm', subClinics: 's' }],
  [
    'any hour',
    { time: [choice('t', { min: 0, max: 24 })] },
    { nearestIdleEndDate: new Date().setHours(23, 59, 59, 999) + 24 * 3_600_000 },
  ],
])('%s: what the guide asks for', (_what, answers, asked) => {
  expect(JSON.parse(JSON.stringify(guideParams(answers)))).toEqual({ ...always, ...asked });
});

test('the suggestions stay when everything else is read again, as after a sign-in', async () => {
  const { result } = renderAccessor(() => useFindConsultantsGuide('opening', {}));
  await waitFor(() => expect(result.current.data).toHaveLength(2));
  await act(() => queryClient.invalidateQueries());
  expect(await service.requests('v2.0/api/consultants/flows-a')).toHaveLength(1);
});
