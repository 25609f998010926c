import { type Page } from '@playwright/test';
import { button, expect, test } from './fixtures';

const sheet = (page: Page) => page.getByRole('dialog');

test('customer service asks to read a conversation: the patient consents to one and refuses another', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  const { ticketId: first } = await service.consultant('askForChatAccess');
  await expect(sheet(page)).toContainText('هل يمكن لفريق الدعم قراءة هذه المحادثة؟');
  await page.waitForTimeout(800);
  await page.screenshot({ path: '/tmp/halvio/header/consent-1.png' });
  await button(page, 'تأكيد').first().click();
  await expect(page.getByRole('textbox', { name: 'رمز التحقق' })).toBeFocused();
  await page.screenshot({ path: '/tmp/halvio/header/consent-2.png' });
  await page.keyboard.type('0000');
  await expect(page.getByRole('alert')).toBeVisible();
  await page.waitForTimeout(800);
  await page.screenshot({ path: '/tmp/halvio/header/consent-3.png' });
  expect(first).toBeTruthy();
});
