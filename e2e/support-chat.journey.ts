import { type Page } from '@playwright/test';
import { button, expect, goOffline, openPreferences, test } from './fixtures';

const field = (page: Page) => page.getByRole('textbox', { name: 'Write a message' });

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

const document = { name: 'invoice.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

/** A white picture of one point. */
const photo = {
  name: 'card.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8/5+hHgAHggJ/PchI7wAAAABJRU5ErkJggg==',
    'base64',
  ),
};

async function choose(page: Page, name: string, file: typeof document) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, name).click();
  await (await chooser).setFiles(file);
}

const openFirstChat = (page: Page) =>
  page
    .getByRole('button', { name: /^Write to us/ })
    .first()
    .click();

async function openChatFromMenu(page: Page) {
  await openPreferences(page);
  await button(page, 'Help').click();
  await button(page, 'My requests').click();
  await openFirstChat(page);
  await expect(page.getByText('ما الاسم التجاري لجهة عملك؟')).toBeVisible();
}

const sent = (page: Page) => page.getByRole('img', { name: 'Sent' });
const failure = (page: Page) => page.getByText('Not sent. Tap to try again.');

test('a push leads to what the staff ask; the patient answers, and reads that it is done', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  // Until the service has noted the device, nobody would get the message.
  await expect.poll(() => service.requests('api/patients/push-tokens')).toHaveLength(1);
  await page.waitForTimeout(500);
  await service.consultant('askAboutTicket', { message: 'ما رقم الفاتورة؟' });
  await page.getByText(/^(نحتاج إلى معلومات منك|We need something from you)$/).click();
  await openFirstChat(page);
  await expect(page.getByText('ما رقم الفاتورة؟')).toBeInViewport();

  await write(page, 'Call me: 0512345678');
  await expect(page.getByText(/can’t be shared here/)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(field(page)).toHaveValue('Call me: 0512345678');
  await service.call();
  const decline = button(page, 'Decline');
  await expect(decline).toBeVisible();
  // It would lie over the buttons of the call.
  await expect(field(page)).toBeHidden();
  await decline.click();
  await write(page, 'A-17');
  await expect(sent(page)).toHaveCount(1);
  await service.consultant('answerTicket', { message: 'شكرًا، وجدناها' });
  await expect(page.getByText('شكرًا، وجدناها')).toBeInViewport();
  await page.keyboard.press('Escape');
  await service.consultant('completeTicket', { message: 'أرسلنا لك النسخة' });
  await page.getByRole('button', { name: /^Request, #48212, Completed/ }).click();
  await expect(page.getByText('أرسلنا لك النسخة')).toBeVisible();
});

test('a photo and a document reach the staff, at the second try too', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openChatFromMenu(page);
  await choose(page, 'Send a photo', photo);
  await button(page, 'Use picture').click();
  await expect(sent(page)).toHaveCount(1);
  await service.fail({ path: 'api/upload/general', status: 500, times: 1 });
  await choose(page, 'Send a document', document);
  await failure(page).click();
  await expect(sent(page)).toHaveCount(2);
  await button(page, 'Open the picture').click();
  await expect(page.getByText('1 / 1')).toBeVisible();
});

test('what is written without a connection counts as sent only when the staff have it', async ({
  openApp,
  signIn,
  service,
  context,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openChatFromMenu(page);
  await goOffline(page);
  await write(page, 'Nakhla Foods');
  await expect(failure(page)).toBeVisible();
  await expect(sent(page)).toHaveCount(0);
  await context.setOffline(false);
  await failure(page).click();
  await expect(sent(page)).toHaveCount(1);
  await expect(failure(page)).toHaveCount(0);
  await expect.poll(() => service.requests('api/tickets/:id/notification')).toHaveLength(1);
});
