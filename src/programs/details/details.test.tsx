import { idOf } from '@local-service/records';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { programSubscriptionKey } from '@/server/programs';
import { queryClient } from '@/server/query';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();

const programId = idOf('program', 'Beyond anxiety');
const programSubscriptionId = idOf('program subscription', 0);
const finished = {
  programId: idOf('program', 'Begin now'),
  programSubscriptionId: idOf('program subscription', 12),
};

const shown = () => document.body.textContent;
const text = (words: string) => screen.findByText(words);
const stage = () => text('Understanding what happens');

beforeEach(() => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
});

test('a patient who hasn’t joined sees the price and locked stages, and a member their own price', async () => {
  const usage = { amount: 15, subscriptionId: { plan: {} } };
  await service.fail({ path: 'api/halvio-plus/usage', status: 200, body: usage });
  await openScreen('program-details', { programId, programTreatmentPlanId: 'plan' });
  await waitFor(() => expect(shown()).toContain('-15%'));
  screen.getByLabelText('586.5 SAR');
  expect(shown()).toContain('920');

  fireEvent.click(await stage());
  fireEvent.click(await text('2 sessions'));
  expect(inFront()?.name).toBe('program-details');

  // The patient has joined this program before, and it is still running.
  await press('Join now');
  await press('Buy it again');
  await waitFor(() => expect(inFront()?.name).toBe('program-consultants'));
  expect(inFront()?.params).toMatchObject({
    programId,
    programTreatmentPlanId: 'plan',
    programDuration: 30,
    isBoughtAgain: true,
  });
});

test('a patient who has joined is never asked to pay again, even if their record can’t be read', async () => {
  await service.fail({ path: 'api/program-subscriptions', status: 403, times: 1 });
  await openScreen('program-details', { programId, programSubscriptionId });
  await text('Your progress couldn’t be loaded');
  expect(shown()).not.toMatch(/Join now|690/);

  await press('Try again');
  await text('100%');

  // A push or a link can show another program in the page that is open.
  act(() => navigationRef.navigate('program-details', { programId: finished.programId }));
  await text('Join now');
  expect(shown()).not.toMatch(/Joined|Beyond anxiety/);
});

test('a program that can’t be read leaves a way back and can be tried again', async () => {
  await service.fail({ path: 'v2.0/api/programs/:id', status: 403, times: 1 });
  await openScreen('program-details', { programId });
  await text('The program couldn’t be loaded');
  screen.getByLabelText('Back');
  await press('Try again');
  await text('Join now');
});

test('when two sessions are pressed only the last one opens, once, and never over another screen', async () => {
  await openScreen('program-details', { programId, programSubscriptionId });
  fireEvent.click(await stage());
  const first = await text('Session 1');
  const second = await text('Session 2');
  await service.fail({ path: 'api/appointments/:id', delayMs: 300, times: 3 });

  fireEvent.click(first);
  fireEvent.click(second);
  fireEvent.click(second);
  await waitFor(() => expect(inFront()?.name).toBe('appointment-details'));
  const appointmentId = idOf('appointment', 'anxiety, second');
  expect(inFront()?.params).toMatchObject({ appointmentId });
  expect(await service.requests('api/appointments/:id')).toHaveLength(2);

  act(() => navigationRef.goBack());
  fireEvent.click(first);
  act(() => navigationRef.navigate('walletPage'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(inFront()?.name).toBe('walletPage');
  expect(store.getState().currentAppointment.appointment?._id).toBe(appointmentId);
});

test('after the last session the page asks for an opinion, until it was given in the chat or here', async () => {
  await openScreen('program-details', finished);
  await text('How was the program?');
  act(() => {
    const key = programSubscriptionKey(finished.programSubscriptionId);
    queryClient.setQueryData<object>(key, (subscription) => ({ ...subscription, rate: 4 }));
  });
  await waitFor(() => expect(shown()).not.toContain('How was the program?'));
});
