import { type Page } from '@playwright/test';
import { button, expect, test } from './fixtures';

const QUESTION = 'هل يمكن لخدمة العملاء قراءة هذه المحادثة؟';
const code = (page: Page) => page.getByRole('textbox', { name: 'رمز التحقق', exact: true });

test('customer service asks for two conversations: the patient consents with a code to one and refuses the other', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  const { ticketId: first } = await service.consultant('askForChatAccess');
  await expect(page.getByText(QUESTION)).toBeVisible();
  const { ticketId: second } = await service.consultant('askForChatAccess');

  await button(page, 'تأكيد').click();
  await expect(code(page)).toBeFocused();
  await page.keyboard.type('٠٠٠٠');
  await expect(page.getByRole('alert')).toContainText('الرمز غير صحيح');
  await expect(code(page)).toBeFocused();
  await page.keyboard.press('Backspace');
  await expect(page.getByRole('alert')).toHaveCount(0);
  await code(page).fill('1234');
  await expect(page.getByText('يمكن لخدمة العملاء قراءة المحادثة الآن.')).toBeInViewport();
  const [sent] = await service.requests('api/otp/resend');
  expect(sent?.body).toMatchObject({ ticketId: first, sendViaWhatsApp: false });
  await button(page, 'تم').click();

  // The other request follows. Even if the refusal fails, the patient gets into the app.
  const REFUSAL = 'v2.0/api/tickets/:id/chat-access-response';
  await service.fail({ path: REFUSAL, status: 500, times: 1 });
  await button(page, 'أرفض').click();
  await button(page, 'إغلاق').click();
  await expect(button(page, 'أرفض')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText(QUESTION)).toHaveCount(0);

  // The question comes again when home is opened again, but not while the refusal is on its way.
  for (const name of ['جلساتي', 'الرئيسية']) await page.getByRole('tab', { name }).click();
  await service.fail({ path: REFUSAL, delayMs: 2000, times: 1 });
  await button(page, 'أرفض').click();
  await page.keyboard.press('Escape');
  const { user } = await service.session();
  await expect
    .poll(() => service.realtime.get(`chat-access-request/${user.id}`))
    .toEqual({
      [first!]: 'accepted',
      [second!]: 'rejected',
    });
  await expect(page.getByText(QUESTION)).toHaveCount(0);
});
