import { screen, waitFor } from '@testing-library/react';
import { useEffect, useEffectEvent } from 'react';
import { store } from '@/foundation/store';
import { getAppoointmentsApi } from '@/server/appointments';
import { getPrograms } from '@/server/programs';
import { signedInService } from '@/server/testing';
import { inFront, openScreens, press } from '@/shell/testing';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type PlanMessage, TreatmentPlanDetailsModal } from './TreatmentPlanDetailsModal';

signedInService();

async function open(message: PlanMessage) {
  const { data } = await getAppoointmentsApi(1, true);
  const { consultant } = data.find((session) => session.consultant)!;
  function Host() {
    const state = useSheet<PlanMessage>();
    const show = useEffectEvent(() => state.open(message));
    useEffect(() => show(), []);
    return <TreatmentPlanDetailsModal state={state} consultant={consultant} familyMember="son" />;
  }
  const Nothing = () => null;
  openScreens({ host: Host, 'consultant-profile': Nothing, 'program-consultants': Nothing });
  return consultant!._id;
}

const written = { appointmentsCount: 4, appointmentsDuration: 45, treatmentDetails: 'Once a week' };

test('recommended sessions lead to the booking that they describe', async () => {
  const id = await open({ treatmentPlan: written });
  await screen.findByText('4 appointments');
  screen.getByText('45 minutes');
  await press('Accept', 2);
  await waitFor(() => expect(inFront()?.name).toBe('consultant-profile'));
  expect(inFront()?.params).toEqual({
    id,
    appointmentsCount: 4,
    appointmentsDuration: 45,
    familyMember: 'son',
  });
  expect(store.getState().appointmentTag.appointmentTag).toBe('TREATMENT_PLAN');
});

test('a plan on offer has its lower price, also before home has heard of it', async () => {
  const treatmentPlanIdEndDate = new Date(Date.now() + 3_600_000).toISOString();
  await open({ treatmentPlan: written, treatmentPlanId: 'new', treatmentPlanIdEndDate });
  await screen.findByText('4 sessions');
  screen.getByText('Save 15%');
  await press('Continue');
  await waitFor(() => expect(inFront()?.name).toBe('consultant-profile'));
  expect(inFront()?.params).toMatchObject({
    consultantTreatmentPlan: 'new',
    isOfferExpired: false,
    familyMember: 'son',
  });
});

test('a program leads to those who accompany it', async () => {
  const program = (await getPrograms(1)).data[0]!;
  await open({ treatmentPlan: { programId: program._id }, treatmentPlanId: 'plan' });
  await press('Accept');
  await waitFor(() => expect(inFront()?.name).toBe('program-consultants'));
  expect(inFront()?.params).toMatchObject({
    programId: program._id,
    programDuration: program.duration,
    programTreatmentPlanId: 'plan',
    familyMember: 'son',
  });
});
