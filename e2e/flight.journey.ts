import { idOf } from '../local-service/records';
import { button, expect, test } from './fixtures';

// A page's time zone can only be changed while Playwright gives it none.
test.use({ timezoneId: '' });

const minuteOfDay = (text: string) => {
  const [, hour, minute, half] = /(\d+):(\d+) (am|pm)/.exec(text)!;
  return (Number(hour) % 12) * 60 + Number(minute) + (half === 'pm' ? 720 : 0);
};

test('a session that was chosen before a flight is shown by the clock of the place, and stays the same one', async ({
  openApp,
  signIn,
  service,
  page,
}) => {
  const device = await page.context().newCDPSession(page);
  await device.send('Emulation.setTimezoneOverride', { timezoneId: 'Asia/Riyadh' });
  await signIn();
  await openApp({ lang: 'en', path: `ar/consultants/${idOf('consultant', 2)}` });
  await button(page, 'Book now').click();
  await button(page, 'Next').click();
  await page.getByRole('radiogroup', { name: 'Free times' }).getByRole('radio').nth(1).click();
  await button(page, 'Next').click();
  const time = page.getByText(/^\d\d:\d\d [ap]m$/);
  await expect(button(page, 'Apply')).toBeVisible();
  const before = (await time.last().textContent())!;

  await device.send('Emulation.setTimezoneOverride', { timezoneId: 'Asia/Kolkata' });
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(time.last()).not.toHaveText(before);
  const after = (await time.last().textContent())!;
  await page.getByRole('button', { name: /^Pay / }).click();
  await expect.poll(() => service.requests('api/appointments-v3')).toHaveLength(1);
  const [sent] = await service.requests('api/appointments-v3');
  const { slot } = sent!.body as { slot: number };
  const inPlace = [180, 330].map((ahead) => (slot + ahead) % 1440);
  expect([before, after].map(minuteOfDay)).toEqual(inPlace);
});
