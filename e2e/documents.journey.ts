import { button, expect, goOffline, test } from './fixtures';

test('a report opens once the patient has said who they are', async ({ openApp, signIn, context }) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('tab', { name: 'Health tracker' }).click();
  await button(page, 'Medical reports').click();
  const report = page.getByRole('button', { name: /View report/ });
  await report.click();
  await button(page, 'Not now').click();
  await expect(page.getByRole('dialog')).toBeHidden();

  await report.click();
  await button(page, 'Verify').click();
  const sheet = page.getByRole('dialog');
  const next = sheet.getByRole('button', { name: 'Continue' });
  await next.click();
  await sheet.getByLabel('Identity number').fill('1087654321');
  await next.click();
  await sheet.getByRole('option', { name: '1991' }).click();
  await next.click();
  await expect(sheet.getByRole('region', { name: 'Medical report' })).toBeVisible();
  const file = page.waitForEvent('download');
  await button(page, 'Download').click();
  expect((await file).suggestedFilename()).toMatch(/^medical-record-\w+\.pdf$/);
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();

  // The identity is known now, so no questions come. Offline, the document waits for the connection.
  await goOffline(page);
  await report.click();
  await expect(sheet.getByText('You are offline')).toBeVisible();
  await button(page, 'Download').click();
  const refusal = sheet.getByText(/You seem to be offline/);
  await expect(refusal).toBeVisible();
  await context.setOffline(false);
  await expect(sheet.getByRole('region', { name: 'Medical report' })).toBeVisible();
  await expect(refusal).toBeHidden();
});

test('the files of a session, and a session with pictures alone', async ({ openApp, signIn }) => {
  await signIn();
  const page = await openApp();
  await page.getByRole('tab', { name: 'القائمة' }).click();
  await button(page, 'ملفاتي').click();
  const sessions = page.getByRole('button', { name: /^جلسة محددة الموعد/ });
  await sessions.first().click();
  await expect(page.getByRole('button', { name: /\.(pdf|docx)/ })).toHaveText([/sleep-diary/, /breathing/]);
  const file = page.waitForEvent('download');
  await page.getByRole('button', { name: /sleep-diary/ }).click();
  expect((await file).suggestedFilename()).toBe('sleep-diary.docx');
  await page.goBack();
  await sessions.last().click();
  await expect(page.getByText('لا توجد مستندات من هذه الجلسة')).toBeVisible();
});
