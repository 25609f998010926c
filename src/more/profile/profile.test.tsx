import { fireEvent, screen, waitFor } from '@testing-library/react';
import { patientId } from '@/foundation/here';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { openScreen } from '@/shell/testing';

const service = signedInService();
const PATIENT = 'api/patients/:id';

const field = (name: RegExp) => screen.getByRole<HTMLInputElement>('textbox', { name });
const write = (name: RegExp, value: string) => fireEvent.change(field(name), { target: { value } });
const save = () => fireEvent.click(screen.getByRole('button', { name: 'Save' }));

test('only fields that were changed are saved, and what is written during the save stays', async () => {
  openScreen('patient-profile');
  await screen.findByRole('textbox', { name: /^Name/ });
  write(/^Name/, 'Noura A.');
  save();
  write(/^Name/, 'Noura A. Q.');
  await waitFor(() => expect(store.getState().auth.user?.user.name).toBe('Noura A.'));
  expect(field(/^Name/).value).toBe('Noura A. Q.');
  const [change] = (await service.requests(PATIENT)).filter(({ method }) => method === 'PATCH');
  expect(change?.body).toEqual({ name: 'Noura A.' });
});

test.each([
  [
    'its own words',
    { err: { errors: [{ key: 'email', msg: 'Somebody has it already' }] } },
    'Somebody has it already',
  ],
  ['a general sentence', {}, /wrong|again/i],
])('a refused e-mail is told in %s and stays in its field', async (_what, body, sentence) => {
  await service.fail({ path: PATIENT, method: 'PATCH', status: 422, body });
  openScreen('patient-profile');
  await screen.findByRole('textbox', { name: /^E-mail/ });
  write(/^E-mail/, 'noura@clinic');
  write(/^E-mail/, 'other@example.com');
  save();
  expect((await screen.findAllByText(sentence)).length).toBeGreaterThan(0);
  expect(field(/^E-mail/).value).toBe('other@example.com');
  expect(patientId()).toBeTruthy();
});

test('a patient who leaves the page at once has still changed the news by e-mail', async () => {
  const subscribes = () => Boolean(store.getState().auth.user?.user.joinedMaiList);
  const before = subscribes();
  const page = await openScreen('patient-profile');
  fireEvent.click(await screen.findByRole('switch'));
  page.unmount();
  await waitFor(() => expect(subscribes()).toBe(!before));
});
