import { fireEvent, screen, waitFor } from '@testing-library/react';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();

test('a joined program leads to its page, and its stages to what they hold', async () => {
  await openScreen('my-programs');
  await screen.findByText('4 stages - 25% complete');
  fireEvent.click((await screen.findAllByLabelText('Details'))[1]!);
  fireEvent.click(await screen.findByText('Understanding what happens'));
  fireEvent.click(await screen.findByText('Where am I now?'));
  await waitFor(() => expect(inFront()?.name).toBe('program-questions'));
  expect(inFront()?.params).toEqual({
    quizId: expect.any(String),
    mileStoneId: expect.any(String),
    programSubscriptionId: expect.any(String),
    consultantId: expect.any(String),
  });
});

test('a program without stages and consultant shows what it has', async () => {
  await service.fail({
    path: 'api/my-programs',
    status: 200,
    body: {
      data: [{ _id: 's', program: { _id: 'p', name: { ar: 'هدوء', en: 'Calm' } } }],
      page: 1,
      pageNumber: 1,
    },
    times: 1,
  });
  await openScreen('my-programs');
  await screen.findByText('0% complete');
  await press('Details');
  fireEvent.click(screen.getByText('Calm'));
  await waitFor(() =>
    expect(inFront()).toMatchObject({
      name: 'program-details',
      params: { programId: 'p', programSubscriptionId: 's' },
    }),
  );
});
