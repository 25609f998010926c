import { screen } from '@testing-library/react';
import { signedInService } from '@/server/testing';
import { openScreen } from '@/shell/testing';

const service = signedInService();

test('each approval names its insurer and its status, also those that the app doesn’t know', async () => {
  const approvals = [
    ['APPROVED', 7001571327],
    ['pending', '1'],
  ].map(([status, payerId], at) => ({ _id: String(at), status, payerId, transactionId: `9${at}` }));
  await service.fail({
    path: 'v2.0/api/insurance/waseel/pre-authorization-requests',
    status: 200,
    body: { data: approvals, page: 1, pageCount: 1 },
  });
  await openScreen('approvals-screen');
  await screen.findByText('#90');
  for (const text of ['Bupa Private Health Insurance & Care', 'Approved', '#91', 'No status yet']) {
    screen.getByText(text);
  }
});
