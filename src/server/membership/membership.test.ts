/*
 * Feeds replies about a membership through `useHalvioPlusSubscription` and checks who counts as a
 * member and what `freeWithPlus` leaves them.
 */
import { waitFor } from '@testing-library/react';
import { renderAccessor, signedInService } from '@/server/testing';
import { freeWithPlus, useHalvioPlusSubscription } from '.';

const service = signedInService();

// In the first row 4 sessions less 1 leave 3, and 2 courses less 1 leave 1. The missing group
// count is taken as 2 used, which leaves 0.
test.each<[string, object, object, boolean]>([
  [
    'a member, who gets nothing free of which no count came',
    { amount: '15', freeAppointmentsCount: 1, coursesCount: 1, subscriptionId: { plan: { sessions: 4 } } },
    { sessions: 3, courses: 1, groups: 0 },
    true,
  ],
  [
    'somebody whose membership has ended',
    { expired: true, subscriptionId: { plan: { sessions: 4 } } },
    { sessions: 0, courses: 0, groups: 0 },
    false,
  ],
  ['somebody who never was one', {}, { sessions: 0, courses: 0, groups: 0 }, false],
])('what is free for %s', async (_who, body, free, isMember) => {
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body });
  const { result } = renderAccessor(useHalvioPlusSubscription);
  // Before the reply everything is 0 and nobody is a member, so the last two rows would pass
  // without this wait.
  await waitFor(() => expect(result.current.isFetched).toBe(true));
  expect(result.current.isHalvioPlusSubscribed).toBe(isMember);
  expect(freeWithPlus(result.current.data)).toEqual(free);
});
