import { NavigationContainer } from '@react-navigation/native';
import { act, waitFor } from '@testing-library/react';
import { type AppointmentRecord, formatAppointment, store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { useQuestionsAfter } from './use-questions-after';

signedInService();

const asked: string[] = [];
const openers = {
  followUp: () => void asked.push('follow-up'),
  program: () => void asked.push('program'),
  consultant: () => void asked.push('consultant'),
};

function Chat({ appointment }: { appointment: AppointmentRecord }) {
  useQuestionsAfter(formatAppointment(appointment, false), openers);
  return null;
}

const inApp = (appointment: AppointmentRecord) => (
  <NavigationContainer>
    <Chat appointment={appointment} />
  </NavigationContainer>
);

test('after a call the patient hears of the follow-up, once, and is then asked for a judgement', async () => {
  const held = { _id: 'a1', duration: 45, durationPercentage: 90, completed_at: Date.now() };
  store.dispatch({ type: 'set-call-appointment', payload: held, isFromAdmin: false, callType: 'audio' });
  const { rerender } = renderIn('en', inApp({ ...held, status: 'completed', isFollowUp: true }));
  await act(() => new Promise((done) => setTimeout(done, 500)));
  expect(asked).toEqual([]);
  // The servers add to the session while the notice waits for the end of the call.
  rerender(inApp({ ...held, status: 'completed', isFollowUp: true, completed_at: held.completed_at + 1 }));
  await act(() => new Promise((done) => setTimeout(done)));

  act(() => void store.dispatch({ type: 'clear-call-appointment' }));
  await waitFor(() => expect(asked).toEqual(['follow-up', 'consultant']));
});
