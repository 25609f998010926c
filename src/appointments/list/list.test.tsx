/*
 * Opens the appointment list against a test service that is signed in once for the whole file, and
 * works it through the buttons as a patient would. One test follows a card to its two pages and
 * back, the other waits for an unread count to appear on the chat button.
 */
import { idOf } from '@local-service/records';
import { act, fireEvent, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { inFront, openScreens } from '@/shell/testing';
import MyAppointments from './MyAppointments';

const service = signedInService();
/**
 * Reads the store at each call, so the comparison uses the appointment that the press has just
 * made current.
 */
const current = () => store.getState().currentAppointment.appointment?._id;

/** A search by role takes seconds, because it works out the style of everything that a name is made of. */
function buttonWith(name: RegExp) {
  const buttons = [...document.querySelectorAll('button, [role=button]')];
  const found = buttons.find((one) => name.test(one.getAttribute('aria-label') ?? one.textContent ?? ''));
  // Throws while the button isn't there yet, which makes `waitFor` try again, and lets the `!`
  // below hold.
  expect(found).toBeDefined();
  return found!;
}

test('a card leads to the page of its session and to its chat, however often it is pressed', async () => {
  openScreens({ list: MyAppointments });
  for (const [name, screenName] of [
    [/^Dr\. /, 'appointment-details'],
    [/^Chat/, 'chat-screen'],
  ] as const) {
    const button = await waitFor(() => buttonWith(name));
    await act(async () => {
      fireEvent.click(button);
      fireEvent.click(button);
    });
    await waitFor(() => expect(inFront()?.name).toBe(screenName));
    expect(inFront()?.params).toMatchObject({ appointmentId: current(), consultantId: expect.any(String) });
    // One step back must be enough: had the two clicks opened two pages, the second would still be
    // in front here.
    await act(async () => navigationRef.goBack());
    expect(inFront()?.name).toBe('ongoing-tab');
  }
});

test('a message that comes before the database knows the patient marks its session', async () => {
  await service.fail({ path: 'v2.0/api/patient/:id/generate-token', delayMs: 2000 });
  openScreens({ list: MyAppointments });
  // The `$` accepts only a label without a count, so the session is known to be unmarked before
  // the message arrives.
  await waitFor(() => buttonWith(/^Chat$/));
  const { user } = await service.session();
  await service.realtime.set(`PatientChatCount/${user.id}`, { [idOf('appointment', 'now running')]: 2 });
  await waitFor(() => buttonWith(/^Chat2$/));
});
