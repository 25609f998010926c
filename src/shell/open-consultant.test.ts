import { act } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { openConsultantProfile } from './open-consultant';
import { openScreens } from './testing';

const PROFILE = 'consultant-profile';
const forSon = [PROFILE, { id: 'c1', familyMember: 'son' }];

test.each([
  ['the profile', 'c1', [], [forSon]],
  ['the page with its questions', 'c1', ['patientQuestions'], [forSon]],
  [
    'its checkout, where the bank’s page may be open',
    'c1',
    ['payment-screen'],
    [forSon, ['payment-screen'], forSon],
  ],
  [
    'what has been booked there',
    'c1',
    ['booking-success-screen'],
    [forSon, ['booking-success-screen'], [PROFILE, { id: 'c1' }]],
  ],
  ['somebody else’s profile', 'c2', [], [[PROFILE, { id: 'c2' }]]],
])('a push or a link opens a consultant over %s', (_name, id, above, left) => {
  openScreens({ [PROFILE]: () => null }, forSon[1] as object);
  act(() => above.forEach((name) => navigationRef.navigate(name as 'patientQuestions')));
  act(() => openConsultantProfile(id));
  const [, ...routes] = navigationRef.getRootState()!.routes;
  expect(routes.map(({ name, params }) => (params ? [name, params] : [name]))).toEqual(left);
});
