import { fireEvent, screen, waitFor } from '@testing-library/react';
import { type AppointmentRecord } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { inFront, openSheet, press } from '@/shell/testing';
import { RateModal } from './RateModal';

const service = signedInService();
const path = 'api/rates/rate-consultant';

const openRating = (more: Partial<AppointmentRecord> = {}, isInChat = false) =>
  // The chat doesn't know when a sheet has gone.
  openSheet(
    (state) => <RateModal state={isInChat ? { ...state, visible: undefined } : state} isInChat={isInChat} />,
    {
      _id: 'a',
      consultant: { _id: 'c' },
      ...more,
    },
  );

const write = async (text: string) => {
  const field = await screen.findByRole<HTMLTextAreaElement>('textbox');
  fireEvent.change(field, { target: { value: text } });
  return field;
};

test('what was written stays until it has arrived', async () => {
  openRating();
  expect((await write(' ')).value).toBe('');
  const field = await write('Call 0501234567');
  await press('Rate');
  await screen.findByText(/can’t be shared here/);
  expect(await service.requests(path)).toEqual([]);

  await write('A good hour ');
  await service.fail({ path, status: 400, body: { err: { errors: [{ msg: 'Not now' }] } }, times: 1 });
  await press('Rate');
  await screen.findByText('Not now');
  expect(field.value).toBe('A good hour ');

  fireEvent.click(screen.getAllByRole('radio', { name: 'Good' })[0]!);
  await service.fail({ path, status: 200, body: {} });
  await press('Rate', 2);
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  const [, ...sent] = await service.requests(path);
  expect(sent).toMatchObject([
    { body: { consultant: 'c', appointment: 'a', rate: 3, qualityContact: 5, details: 'A good hour ' } },
  ]);
  expect(inFront()?.name).toBe('host');
});

test('in the chat one window tells that a rating has failed', async () => {
  openRating({ _id: 'b' }, true);
  await write('Thank you');
  await service.fail({ path, status: 400, body: { msg: 'Not now' } });
  await press('Rate');
  await screen.findByText('Not now');
});

test.each<[where: string, Partial<AppointmentRecord>, isInChat: boolean, leadsTo: string]>([
  ['on the list', { familyMember: 'son' }, false, 'share-with-community'],
  ['in the chat, where the survey comes first', {}, true, 'host'],
  ['in the chat after the survey', { surveyRate: true }, true, 'share-with-community'],
])('five stars %s', async (where, more, isInChat, leadsTo) => {
  openRating({ _id: where, ...more }, isInChat);
  await write('A good hour');
  await service.fail({ path, status: 200, body: {} });
  await press('Rate');
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  expect(inFront()?.name).toBe(leadsTo);
  // From there another session is booked, for the same person.
  const { familyMember = '' } = (inFront()?.params ?? {}) as Partial<AppointmentRecord>;
  expect(familyMember).toBe(more.familyMember ?? '');
});
