import { type Page } from '@playwright/test';
import { type TestService } from '../local-service/testing';
import { button, expect, test } from './fixtures';

test.use({ permissions: ['notifications', 'microphone', 'camera'] });

/** The support group that runs at the start of the service. */
const GROUP = '231c697102f70e29252499ef';

/** Who is in the meeting, and whether they are heard. */
async function heard(service: TestService) {
  const reply = await fetch(`${service.url}local/parties?channel=${GROUP}`);
  return ((await reply.json()) as { sound: boolean }[]).map(({ sound }) => sound);
}

async function join(page: Page) {
  await button(page, 'المحادثة').click();
  await page.getByRole('button', { name: /انضم الآن/ }).click();
  await expect(page.getByRole('heading', { name: 'المشاركون' })).toBeVisible();
}

test('a member joins silently, speaks until a host mutes them, and comes back by the bar until the group ends', async ({
  openApp,
  signIn,
  service,
  context,
}) => {
  await signIn();
  const page = await openApp({ path: `ar/session/${GROUP}` });
  const event = page.waitForResponse((reply) => reply.url().endsWith(`api/events/${GROUP}`) && reply.ok());
  await join(page);
  await expect.poll(() => heard(service)).toEqual([false]);

  const { consultants } = ((await (await event).json()) as { event: { consultants: { _id: string }[] } })
    .event;
  const host = await context.newPage();
  // A host who arrives within 1.5 seconds of the patient counts as already there, and isn't announced.
  await expect.poll(() => service.requests('api/events/attendees')).toHaveLength(1);
  await page.waitForTimeout(1500);
  await host.goto(`${service.url}call/${GROUP}?as=${consultants[0]!._id}&drawn`);
  await page.bringToFront();
  await expect(page.getByText(/\(المضيف\) انضم إلى المكالمة/)).toBeVisible();
  await expect(page.getByText('غير متصل')).toHaveCount(consultants.length - 1);

  const microphone = page.getByRole('switch', { name: 'الميكروفون' });
  await microphone.click();
  await expect.poll(() => heard(service)).toEqual([true, true]);
  await service.consultant('muteInGroup');
  await expect(microphone).not.toBeChecked();
  await expect.poll(() => heard(service)).toContain(false);
  await microphone.click();
  await expect(microphone).toBeChecked();

  await button(page, 'رجوع').last().click();
  await page.getByRole('button', { name: 'العودة إلى اللقاء' }).click();
  await expect(microphone).toBeChecked();
  await button(page, 'المحادثة الجماعية').last().click();
  await service.consultant('endGroup');
  // The simulated host leaves as soon as nobody else is there.
  await expect.poll(async () => (await heard(service)).length).toBeLessThan(2);
  await expect(page.getByRole('button', { name: 'العودة إلى اللقاء' })).toHaveCount(0);
});

test('whoever is removed while elsewhere in the app is off the air and told so', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ path: `ar/session/${GROUP}` });
  await join(page);
  await expect.poll(() => heard(service)).toEqual([false]);
  await button(page, 'رجوع').last().click();
  await button(page, 'رجوع').last().click();
  await service.consultant('removeFromGroup');
  await expect(page.getByText('لم تعد ضمن هذه المجموعة.')).toBeVisible();
  await expect.poll(() => heard(service)).toEqual([]);
  await expect(page.getByRole('button', { name: 'العودة إلى اللقاء' })).toHaveCount(0);
});
