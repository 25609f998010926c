import { button, expect, goOffline, test } from './fixtures';

test('the lower edge of home leads to the next session, and gives way to what is more pressing', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const { user } = await service.session('later');
  const page = await openApp({ lang: 'en' });
  const plan = page.getByRole('button', { name: /^I’m with you on your way/ });
  // Late in the evening the next session is tomorrow's.
  const next = page.getByRole('button', { name: /Psychologist (Tomorrow )?\d+:\d+ [AP]M$/ });
  await expect(plan).toBeVisible();
  await expect(next).toHaveCount(0);
  await service.realtime.set(`treatment-plans/${user.id}`, null);
  await expect(plan).toHaveCount(0);

  await button(page, 'Details').click();
  await expect(page.getByText('45 minutes')).toBeVisible();
  // What is known stays visible without a connection.
  await goOffline(page);
  await expect(next).toBeVisible();
  await page.getByRole('button', { name: /^Book an instant session/ }).click();
  const offline = page.getByText('You seem to be offline.');
  await expect(offline).toBeVisible();
  await page.context().setOffline(false);
  await expect(offline).toBeHidden();
  await next.click();
  const message = page.getByRole('textbox', { name: 'Write a message' });
  await expect(message).toBeVisible();
  await page.goBack();
  await expect(message).toHaveCount(0);

  // A session that begins opens by itself.
  await service.consultant('begin', { who: 'later' });
  await expect(message).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Your session is running')).toBeInViewport();
  await expect(next).toHaveCount(0);
});

test('whoever has no profile yet is asked for it before the next session shows', async ({
  openApp,
  signIn,
}) => {
  await signIn('employee');
  const page = await openApp({ lang: 'en' });
  const question = page.getByText('A few words about you');
  const next = button(page, 'Details');
  await expect(question).toBeVisible();
  await expect(next).toHaveCount(0);

  // When the card is pushed aside and far up, its handle stays in sight.
  const { x, y } = (await question.boundingBox())!;
  await page.mouse.move(x + 20, y);
  await page.mouse.down();
  await page.mouse.move(x - 300, y - 2000, { steps: 10 });
  await page.mouse.up();
  await expect(next).toBeVisible();
  const handle = button(page, 'A few words about you');
  await expect(handle).toBeInViewport();
  await handle.click();
  await expect(next).toHaveCount(0);
  await button(page, 'Answer').click();
  await expect(button(page, 'Start')).toBeVisible();
  await page.goBack();
  await button(page, 'Close').click();
  await expect(question).toHaveCount(0);
  await expect(next).toBeVisible();
});
