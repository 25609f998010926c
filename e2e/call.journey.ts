import { type Page } from '@playwright/test';
import { type TestService } from '../local-service/testing';
import { button, expect, tabs, test } from './fixtures';

test.use({ permissions: ['notifications', 'microphone', 'camera'] });

/** Opens the other side of a call. It leaves when it is alone. */
async function join(channel: string, as: 'consultant' | 'support', page: Page, service: TestService) {
  const other = await page.context().newPage();
  await other.goto(`${service.url}call/${channel}?as=${as}&drawn`);
  await expect(other.getByText('Here: 222')).toBeVisible();
  await page.bringToFront();
  return other;
}

const hasDevice = (service: TestService) =>
  expect.poll(() => service.requests('api/patients/push-tokens')).not.toHaveLength(0);

test('a consultant rings, the patient answers, both are seen, and hanging up ends it', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  await hasDevice(service);
  const call = await service.call({ type: 'audio' });
  await expect(button(page, 'رد')).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'رد').click();
  await expect(page.getByText('في انتظار مختصك')).toBeVisible();

  const consultant = await join(call.channel, 'consultant', page, service);
  await expect(page.getByRole('switch', { name: 'الميكروفون' })).toBeChecked();
  await consultant.getByRole('button', { name: 'Camera' }).click();
  await expect(page.locator('video')).toHaveCount(1);
  await page.getByRole('switch', { name: 'الكاميرا' }).click();
  await expect(page.locator('video')).toHaveCount(2);

  await button(page, 'إنهاء المكالمة').click();
  await expect(consultant.getByText('You have left.')).toBeVisible();
  await expect(button(page, 'إنهاء المكالمة')).toHaveCount(0);
  await expect(tabs(page)).toHaveCount(5);
});

test('a patient calls from the chat in vain, tries again, and writes to the consultant during the call', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await page.getByRole('button', { name: /^Your session is running/ }).click();
  await button(page, 'Voice call').click();
  await expect(page.getByText('Waiting for your specialist')).toBeVisible();
  await button(page, 'Hang up').click();
  await expect(page.getByText('Missed audio call')).toBeVisible();
  // The first call's screen fades for a moment.
  await expect(page.getByText('Waiting for your specialist')).toHaveCount(0);

  await button(page, 'Voice call').click();
  await expect(page.getByText('Waiting for your specialist')).toBeVisible();
  const { appointmentId = '' } = await service.consultant('write', { message: 'Can you hear me?' });
  await join(appointmentId, 'consultant', page, service);
  await button(page, 'Chat, 1').click();
  await page.getByRole('textbox').fill('Now I can');
  await button(page, 'Send').click();
  await expect(page.getByText('Now I can')).toBeVisible();
  await page.getByText('Back to the call').click();
  await button(page, 'Hang up').click();
  await expect(page.getByText('End audio call')).toBeVisible();
  await expect(page.getByText('Missed audio call')).toHaveCount(1);
});

test('a consultant who rings during a call with customer service never gets into it', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  await hasDevice(service);
  const first = await service.call({ from: 'support' });
  await button(page, 'رد').click();
  const support = await join(first.channel, 'support', page, service);
  // Going back must not leave this call, since no bar would lead back to it.
  await page.goBack();
  await expect(page.getByRole('switch')).toHaveCount(2);

  await service.call();
  await button(page, 'رفض').click();
  await expect(page.getByText('خدمة العملاء', { exact: true })).toBeVisible();
  await expect(support.getByText('Here: 222')).toBeVisible();

  const second = await service.call();
  await button(page, 'رد').click();
  await expect(support.getByText('You have left.')).toBeVisible();
  await join(second.channel, 'consultant', page, service);
  await button(page, 'إنهاء المكالمة').click();
  await expect(tabs(page)).toHaveCount(5);
  await expect(page.getByRole('switch')).toHaveCount(0);
});
