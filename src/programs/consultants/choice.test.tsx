import { idOf } from '@local-service/records';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { getFreeConsultants } from '@/server/consultants';
import { getProgramConsultants } from '@/server/programs';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const programId = idOf('program', 'Beyond anxiety');

const choose = async (name: string) => {
  const found = await screen.findByText(name);
  act(() => void fireEvent.click(found));
};
const goOn = async () => {
  await press(strings.continue, 2);
  await waitFor(() => expect(inFront()?.name).toBe('consultant-profile'));
};

test('a consultant with a free seat is chosen for the program, and the booking begins on the profile', async () => {
  const { data } = await getProgramConsultants(programId);
  const full = data.find(({ currentUsage, maxUsage }) => currentUsage === maxUsage)!.consultant;
  const free = data.find(({ currentUsage, maxUsage }) => currentUsage < maxUsage)!.consultant;
  await openScreen('program-consultants', { programId, programDuration: 30, programTreatmentPlanId: 'plan' });
  await choose(full.nameV2.en);
  await screen.findByText(strings.noSeatsAvailableForConsultant);
  expect(screen.queryAllByRole('radio', { checked: true })).toHaveLength(0);
  await press(strings.close);
  await choose(free.nameV2.en);
  await goOn();
  expect(inFront()?.params).toMatchObject({
    id: free._id,
    fromProgram: { _id: free._id },
    program: { _id: programId },
    programDuration: 30,
    programTreatmentPlanId: 'plan',
  });
});

test('free sessions have no seats, and correcting a typing mistake brings the consultant back', async () => {
  const [first, second] = await getFreeConsultants();
  await openScreen('program-consultants', { isFreeConsultants: true });
  await screen.findByText(second!.nameV2.en);
  const field = screen.getByLabelText(strings.searchForConsultant);
  const type = (value: string) => act(() => void fireEvent.change(field, { target: { value } }));
  type(`${first!.nameV2.en}x`);
  await screen.findByText(strings.noSearchResult);
  type(` ${first!.nameV2.en.toLowerCase()} `);
  await screen.findByText(first!.nameV2.en);
  expect(screen.queryByText(second!.nameV2.en)).toBeNull();
  type('  ');
  await choose(first!.nameV2.en);
  await goOn();
  expect(inFront()?.params).toMatchObject({ id: first!._id, isFreeConsultants: true });
});

test.each([
  ['the next session', 0, 'anxiety, next'],
  ['the last one of a finished program', 12, 'begin now'],
])('the patient’s own specialist leads to %s', async (_what, place, session) => {
  const withoutFilm = '63a2f550f5e025e3a50cc6c7';
  const programSubscriptionId = idOf('program subscription', place);
  await openScreen('program-details', { programId: withoutFilm, programSubscriptionId });
  const card = await screen.findByText(strings.chatNow2);
  if (session === 'begin now') {
    // Its page asks for an opinion by itself.
    await screen.findByText(strings.programRateQuestion);
    await press(strings.close);
    await waitFor(() => expect(screen.queryByText(strings.programRateQuestion)).toBeNull());
  }
  await service.fail({ path: 'api/appointments/:id', delayMs: 100 });
  act(() => void fireEvent.click(card));
  act(() => void fireEvent.click(card));
  await waitFor(() => expect(inFront()?.name).toBe('appointment-details'));
  expect(inFront()?.params).toMatchObject({ appointmentId: idOf('appointment', session) });
});
