import { button, expect, tabs, test } from './fixtures';

const profiles = 'v2.0/api/community-users';

test('a newcomer chooses an emoji, a name and topics, and is in the community', async ({
  service,
  signIn,
  openApp,
}) => {
  await signIn('later');
  const page = await openApp({ lang: 'en' });
  await tabs(page).nth(2).click();
  await expect(page.getByRole('heading', { name: 'You are not alone here' }).last()).toBeVisible();
  await button(page, 'Continue').click();

  const goOn = button(page, 'Continue');
  await expect(goOn).toBeDisabled();
  await page.getByRole('button', { name: '🫠' }).click();
  await goOn.click();
  const name = page.getByRole('textbox', { name: 'Your name' });
  // With the real name filled in, a hasty patient would show it to everybody.
  await expect(name).toHaveValue('');
  await name.fill('Still water');
  await goOn.click();

  // All topics are chosen to begin with.
  await button(page, 'Following, Sleep').click();
  await service.fail({ path: profiles, method: 'PUT', status: 400, body: { message: 'Not now' }, times: 1 });
  await goOn.click();
  await expect(page.getByText('Not now')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Follow, Sleep')).toBeVisible();
  await goOn.click();
  await expect(tabs(page).nth(2)).toHaveAttribute('aria-selected', 'true');
  const saved = (await service.requests(profiles)).findLast(({ method }) => method === 'PUT');
  expect(saved!.body).toMatchObject({ icon: '🫠', name: 'Still water' });
  expect((saved!.body as { topics: string[] }).topics).toHaveLength(5);
  // The profile brings the new member's id, and notifications are found by that.
  await expect.poll(async () => (await service.requests(profiles)).at(-1)?.method).toBe('GET');
});
