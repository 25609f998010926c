import { fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { getFamilyMembers } from '@/server/family';
import { signedInService } from '@/server/testing';
import { openScreen, press } from '@/shell/testing';

const service = signedInService();
const FAMILY = 'v2.0/api/family-members';
const sent = async (method: string, path = FAMILY) =>
  (await service.requests(path)).filter((request) => request.method === method).map(({ body }) => body);

const write = async (label: string, value: string) =>
  fireEvent.change(await screen.findByRole('textbox', { name: label }), { target: { value } });
const choose = async (name: string) => fireEvent.click(await screen.findByRole('radio', { name }));

test('a new member is checked, saved once however often it is pressed, and the next form is empty', async () => {
  await openScreen('family-members-screen');
  await press('Add a family member');
  await write('Name', '  ');
  await write('Age', 'x9');
  await press('Add');
  const errors = () => screen.queryAllByRole('alert').map(({ textContent }) => textContent);
  expect(errors()).toEqual([strings.required, strings.shouldBenumber, strings.required, strings.required]);

  await write('Name', 'Lama ');
  await write('Age', '٣٤');
  await choose('Female');
  await choose('Other');
  await write('Relationship', 'My aunt');
  expect(errors()).toEqual([]);
  expect(await sent('POST')).toEqual([]);
  await press('Add', 2);
  await screen.findByText('Relationship: My aunt');
  expect(await sent('POST')).toEqual([
    { name: 'Lama', age: '34', gender: 'FEMALE', customRelation: 'My aunt' },
  ]);

  // The sheet is still on its way out.
  await press('Add a family member');
  expect(await screen.findByRole('textbox', { name: 'Name' })).toHaveProperty('value', '');
});

test('a relationship in the patient’s own words is still there later, and a listed one takes its place', async () => {
  await openScreen('family-members-screen');
  await press('Edit: ريم');
  expect(await screen.findByRole('textbox', { name: 'Relationship' })).toHaveProperty('value', 'ابنة خالتي');
  await write('Age', '18');
  await choose('Sister');
  await press('Update');
  await screen.findByText('Age: 18 years');
  const [change] = await sent('PATCH', `${FAMILY}/:id`);
  expect(change).toEqual({ name: 'ريم', age: '18', gender: 'FEMALE', relation: expect.any(String) });
});

test.each([
  ['a refusal', { status: 400, body: { message: 'No more members' } }, 'No more members'],
  ['a reply that got lost', { status: 0 }, 'notConfirmed'],
])('after %s all entries stay, and the list is read again', async (_what, failure, text) => {
  await openScreen('family-members-screen');
  await press('Edit: سلمان');
  await write('Age', '10');
  await service.fail({ method: 'PATCH', path: `${FAMILY}/:id`, ...failure });
  const before = (await sent('GET')).length;
  await press('Update');
  await screen.findByText(text === 'notConfirmed' ? strings.notConfirmed : text);
  expect(await screen.findByRole('textbox', { name: 'Age' })).toHaveProperty('value', '10');
  await waitFor(async () => expect((await sent('GET')).length).toBeGreaterThan(before));
});

test('a member with a session stays, and one whom an earlier try has deleted is gone', async () => {
  await openScreen('family-members-screen');
  await press('Delete: سلمان');
  await screen.findByText(strings.sureDeleteFamilyMember('سلمان'));
  await press('Delete');
  await screen.findByText('This member has a session to come. Cancel it first.');
  await press('Close');

  await service.fail({ method: 'DELETE', path: `${FAMILY}/:id`, status: 404, times: 1 });
  await press('Delete: ريم');
  await press('Delete');
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(await getFamilyMembers()).toHaveLength(3);
});
