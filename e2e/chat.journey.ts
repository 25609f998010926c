import { type Page } from '@playwright/test';
import { keyPairOf } from '../local-service/sealing';
import { button, expect, tabs, test } from './fixtures';

async function openChat(page: Page) {
  await tabs(page).nth(1).click();
  await button(page, 'Chat').first().click();
}

const field = (page: Page) => page.getByRole('textbox', { name: 'Write a message' });

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

test('a patient who reads older messages writes, and sees the consultant answer', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openChat(page);
  const newest = page.getByText('نمت قبل منتصف الليل');
  await expect(newest).toBeInViewport();
  await newest.hover();
  await page.mouse.wheel(0, -900);
  await expect(newest).not.toBeInViewport();

  await service.consultant('write', { message: 'أجيبك بعد قليل' });
  const unseen = page.getByText('أجيبك بعد قليل');
  await expect(unseen).toBeAttached();
  await expect(unseen).not.toBeInViewport();

  await write(page, 'I slept well');
  await expect(page.getByText('I slept well')).toBeInViewport();
  await expect(unseen).toBeInViewport();
  await service.consultant('type');
  await expect(page.getByRole('status', { name: 'Your specialist is writing' })).toBeInViewport();
  await service.consultant('stopTyping');
  await service.consultant('write', { message: 'خبر جميل' });
  await expect(page.getByText('خبر جميل')).toBeInViewport();
});

test('the notice of a message leads from one chat to another, which takes nothing along', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openChat(page);
  await field(page).fill('For the first one only');
  await service.consultant('write', { appointmentId: '303215a3905e363d40cf25a2', message: 'مساء الخير' });
  await page.getByText('رسالة جديدة').click();
  await expect(page.getByText('مساء الخير', { exact: true })).toBeInViewport();
  await expect(field(page)).toHaveCount(0);

  await button(page, 'Book again').click();
  await expect(button(page, 'Book now')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Book again')).toBeVisible();
  await page.goBack();
  await button(page, 'Chat').first().click();
  await expect(field(page)).toHaveValue('For the first one only');
});

test('a chat that is closed before its session opens as soon as the consultant writes', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('employee');
  const page = await openApp({ lang: 'en' });
  await openChat(page);
  await expect(page.getByText('from 12 hours before the session')).toBeVisible();
  const chat = { who: 'employee', appointmentId: 'dc5cbab4a798c729670545fb' };
  await service.consultant('write', { ...chat, message: 'أهلًا بك' });
  await expect(field(page)).toBeVisible();
  await service.consultant('closeChat', chat);
  await expect(field(page)).toHaveCount(0);
});

test('messages that could not be loaded are loaded again', async ({ openApp, signIn, service }) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await tabs(page).nth(1).click();
  // The first attempt and the automatic ones after it.
  await service.fail({ path: 'api/appointments/chats/recent', status: 500, times: 4 });
  await button(page, 'Chat').first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).first().click();
  await button(page, 'Try again').click();
  await expect(page.getByText('نمت قبل منتصف الليل')).toBeInViewport();
});

test('texts above the newest rows open too when the consultant has another key by now', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  for (let count = 0; count < 12; count += 1) await service.consultant('write', { kind: 'image' });
  const page = await openApp({ lang: 'en' });
  const { publicKey: key } = keyPairOf('an earlier phone');
  await page.route('**/api/consultants/*/key', (route) => route.fulfill({ json: { key } }), { times: 1 });
  await openChat(page);
  await expect(page.getByText('نمت قبل منتصف الليل')).toBeAttached();
});

test('a session that ends while its chat is open is rated there', async ({ openApp, signIn, service }) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openChat(page);
  await expect(field(page)).toBeVisible();
  await service.consultant('end');
  await expect(page.getByRole('dialog', { name: 'Rate the session' })).toBeVisible();
});

test('what was begun and what could not be sent are still there when the page is loaded again', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openChat(page);
  await service.fail({ method: 'POST', path: 'api/appointments/:id/chat', status: 500, times: 1 });
  await write(page, 'From the tunnel');
  const failure = page.getByText('Not sent. Tap to try again.');
  await expect(failure).toBeVisible();
  await field(page).fill('And then');
  await page.reload();
  await openChat(page);
  await expect(field(page)).toHaveValue('And then');
  await failure.click();
  await expect(failure).toHaveCount(0);
  await expect(page.getByText('From the tunnel')).toBeVisible();
});
