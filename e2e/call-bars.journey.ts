import { type Page } from '@playwright/test';
import { button, expect, tabs, test } from './fixtures';

test.use({ permissions: ['notifications', 'microphone', 'camera'] });

const lookAway = (page: Page, hidden: boolean) =>
  page.evaluate((value) => Object.defineProperty(document, 'hidden', { configurable: true, value }), hidden);

test('a call rings while the patient is elsewhere, and goes on below a bar until the session ends', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  const { user } = await service.session();
  const { appointmentId = '' } = await service.consultant('write', { message: 'أهلًا' });
  await expect.poll(() => service.requests('api/patients/push-tokens')).not.toHaveLength(0);
  const call = (uuid: string) =>
    service.push(
      { userId: user.id },
      {
        data: {
          type: 'call',
          uuid,
          call_type: 'audio',
          appointment_id: appointmentId,
          consultantName: 'ابتسام',
        },
        notification: { title: 'هالفيو', body: 'مكالمة قادمة' },
      },
    );
  const ringing = page.getByRole('alertdialog');

  await lookAway(page, true);
  await call('declined');
  await ringing.getByRole('button', { name: 'رفض' }).click();
  await expect(ringing).toHaveCount(0);
  await expect(page.getByText('مكالمة قادمة')).toHaveCount(0);

  await call('answered');
  await ringing.getByRole('button', { name: 'رد' }).click();
  await lookAway(page, false);
  await expect(button(page, 'إنهاء المكالمة')).toBeVisible();
  await page.goBack();
  const bar = page.getByText('العودة إلى المكالمة');
  await tabs(page).last().click();
  await bar.click();
  await expect(button(page, 'إنهاء المكالمة')).toBeVisible();
  await expect(bar).toHaveCount(0);
  await page.goBack();
  await expect(bar).toBeVisible();
  await service.consultant('end', { appointmentId });
  await expect(bar).toHaveCount(0);
});

test('the card of the running session can be pushed aside, and leads to its chat', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  const card = page.getByText('Your session is running');
  // The card follows a finger only once it has come to rest.
  await expect
    .poll(async () => {
      const before = await card.boundingBox();
      await page.waitForTimeout(500);
      return before?.y === (await card.boundingBox())?.y;
    })
    .toBe(true);
  const { x, y } = (await card.boundingBox())!;
  const place = async () => (await card.boundingBox())!.x;
  await page.mouse.move(x + 20, y);
  await page.mouse.down();
  await page.mouse.move(x - 300, y, { steps: 10 });
  await page.mouse.up();
  await expect.poll(place).toBeLessThan(-300);

  await button(page, 'Your session is running').click();
  // The end of the movement takes long on a busy machine.
  await expect.poll(place).toBeCloseTo(x, -1);
  await card.click();
  await expect(page.getByRole('textbox', { name: 'Write a message' })).toBeVisible();
  await expect(card).not.toBeInViewport();
  await page.goBack();
  await expect(card).toBeInViewport();
  await service.consultant('end');
  await expect(card).toHaveCount(0);
});
