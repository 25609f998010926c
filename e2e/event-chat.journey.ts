import { type Page } from '@playwright/test';
import { type TestService } from '../local-service/testing';
import { button, expect, test } from './fixtures';

test.use({ permissions: ['notifications', 'microphone'] });

/** The support group that runs at the start of the service. */
const GROUP = '231c697102f70e29252499ef';

/** What has been posted to the group, by the kind of message. */
const posted = async (service: TestService) =>
  (await service.requests('api/events/chat')).map(({ body }) => (body as { type: string }).type);

async function write(page: Page, text: string, send: string) {
  await page.getByRole('textbox').fill(text);
  await button(page, send).click();
}

test('a member writes and speaks to the group, joins its meeting and comes back, until a host removes them', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ path: `ar/session/${GROUP}` });
  await button(page, 'المحادثة').click();
  await write(page, 'سعيدة بلقائكم', 'إرسال');
  await expect(page.getByText('سعيدة بلقائكم')).toBeVisible();

  await button(page, 'تسجيل رسالة صوتية').click();
  await expect(page.getByText(/^00:0[1-9]$/).last()).toBeVisible();
  await button(page, 'إيقاف التسجيل').click();
  await button(page, 'تشغيل الرسالة الصوتية').last().click();
  await expect(button(page, 'إيقاف الرسالة الصوتية مؤقتًا')).toBeVisible();
  await button(page, 'إرسال').click();
  await expect.poll(() => posted(service)).toEqual(['text', 'voice']);
  await button(page, 'تشغيل الرسالة الصوتية').last().click();
  await page
    .getByRole('button', { name: /^السرعة/ })
    .last()
    .click();
  await expect(page.getByText('1.5×').last()).toBeVisible();

  await page.getByRole('textbox').fill('فكرة لم تكتمل');
  await page.getByRole('button', { name: /انضم الآن/ }).click();
  await expect(page.getByText('المشاركون')).toBeVisible();
  await button(page, 'رجوع').last().click();
  await expect(page.getByRole('textbox')).toHaveValue('فكرة لم تكتمل');

  await service.consultant('removeFromGroup');
  await expect(page.getByText('لم تعد ضمن هذه المجموعة.')).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveCount(0);
  await expect(page.getByText('انضم الآن')).toHaveCount(0);
  await expect(page.getByText('سعيدة بلقائكم')).toBeVisible();
});

test('an e-mail address comes back into the field; after the event the patient rates it, then hears of its questions', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en', path: `ar/session/${GROUP}` });
  await button(page, 'Chat').click();
  await write(page, 'write to me@example.com', 'Send');
  await expect(page.getByText(/can’t be shared here/)).toBeVisible();
  await button(page, 'Close').last().click();
  await expect(page.getByRole('textbox')).toHaveValue('write to me@example.com');
  expect(await posted(service)).toEqual([]);

  await service.consultant('endGroup');
  await expect(page.getByText('This event has ended.')).toBeVisible();
  await page.getByRole('textbox', { name: 'Tell us about your experience' }).fill('A warm evening');
  await button(page, 'Rate').click();
  await expect(page.getByRole('dialog', { name: /Would you answer a few questions/ })).toBeVisible();
  const [rating] = await service.requests('v2.0/api/events/:id/subscriptions/:subscription/rate');
  expect(rating).toMatchObject({ body: { rate: 5, comment: 'A warm evening' } });
});
