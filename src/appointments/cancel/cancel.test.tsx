import { fireEvent, screen } from '@testing-library/react';
import { signedInService } from '@/server/testing';
import { openScreens, press } from '@/shell/testing';
import ChatCancelAppointment from './ChatCancelAppointment';
import DoneSuccessfully from './DoneSuccessfully';

const service = signedInService();
const path = 'api/appointments/:id/cancel';
const reason = (_id: string, refundPercent: number) => ({
  _id,
  text: _id,
  refundPercent,
  allowAfterDurationInMin: 0,
});

test('the refund on the screen belongs to the reason that was sent', async () => {
  openScreens(
    { ChatCancelAppointmentScreen: ChatCancelAppointment, 'done-successfully': DoneSuccessfully },
    { appointmentID: 'a', cancelReasons: [reason('ill', 100), reason('moved', 80)] },
  );
  fireEvent.click(screen.getByRole('radio', { name: 'moved' }));
  await service.fail({ path, status: 400, body: {}, times: 1 });
  await press('Cancel the session');
  await screen.findByText('We couldn’t cancel your session. Please try again.');

  await service.fail({
    path,
    status: 200,
    delayMs: 500,
    body: { updatedAppointment: { status: 'cancelled' } },
  });
  const pressed = press('Cancel the session', 2);
  await screen.findByRole('button', { name: 'Cancel the session', busy: true });
  fireEvent.click(screen.getByRole('radio', { name: 'ill' }));
  await pressed;
  await screen.findByText('80% of what you paid is back in your wallet.');
  expect((await service.requests(path)).map(({ body }) => body)).toEqual([
    { cancelReason: 'moved' },
    { cancelReason: 'moved' },
  ]);
});
