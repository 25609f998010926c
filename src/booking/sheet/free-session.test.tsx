import { idOf } from '@local-service/records';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();

/** Found by hand: Testing Library takes seconds on a page with a calendar. */
const choice = (name: string) => document.querySelector(`[role=radio][aria-label^="${name}"]`);
const isChosen = (name: string) =>
  waitFor(() => expect(choice(name)?.getAttribute('aria-checked')).toBe('true'));

/** While a page slides in, a tap counts as a hasty second one. */
const canGoOn = () =>
  waitFor(() => expect(document.querySelector('[aria-label=Next]:not([aria-disabled=true])')).not.toBeNull());

test('a member weighs the free session against what was recommended, and decides with “Next”', async () => {
  store.dispatch({ type: 'auth-user', payload: await service.session('member') });
  const id = idOf('consultant', 1);
  const offer = { cost: 300, isHalvioPlus: true, canHavePackageAppointments: true };
  // All free times come at once: this month may have none left.
  const consultant = { _id: id, ...offer, scheduleType: 'FIXED' };
  await service.fail({ path: 'api/consultants', status: 200, body: [consultant] });
  await openScreen('consultant-profile', { id, appointmentsCount: 4, appointmentsDuration: 60 });
  await press('Book now');
  await isChosen('4 sessions');

  fireEvent.click(choice('1 Session')!);
  await screen.findByText('Included in Plus • 30 minutes');
  await isChosen('60 minutes');
  await press('Next');
  await isChosen('30 minutes');
  await canGoOn();
  await press('Back');
  await isChosen('60 minutes');

  await press('Next');
  await isChosen('30 minutes');
  await press('Next');
  await waitFor(() => expect(inFront()?.name).toBe('payment-screen'));
  expect(inFront()?.params).toMatchObject({
    duration: { duration: 30 },
    selectedPackage: { numberOfAppointments: 1 },
    consultant: { costValue: 0 },
  });
});
