import { fireEvent, screen, waitFor } from '@testing-library/react';
import { signedInService } from '@/server/testing';
import { openScreen, press } from '@/shell/testing';

const service = signedInService();
const orders = async () =>
  (await service.requests('v2.0/api/courses')).map(({ query }) => ({ ...query, page: undefined }));

test('of two orders in a row only the last is asked for, and a failure leaves the way to another', async () => {
  await openScreen('courses-list');
  await screen.findByText('8 courses');
  await service.fail({ path: 'v2.0/api/courses', status: 400, times: 1 });
  fireEvent.click(screen.getByText('Sort'));
  const cheapest = await screen.findByRole('radio', { name: 'Lowest' });
  const best = screen.getByRole('radio', { name: 'Highest rated' });
  // One right after the other, however slow the machine is.
  fireEvent.click(best);
  fireEvent.click(cheapest);
  await screen.findByText('The courses couldn’t be loaded');
  expect(await orders()).toEqual([{}, { sortByPrice: 'ASC' }]);

  await waitFor(() => expect(screen.queryByRole('radio')).toBeNull());
  screen.getByText('8 courses');
  await press('Try again');
  await screen.findByText('Quiet presence');
});
