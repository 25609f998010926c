import { type Page } from '@playwright/test';
import { button, expect, scrollHomeTo, test } from './fixtures';

const banner = (page: Page) => button(page, 'مختصون لمنسوبي الجامعات والجهات');
const entry = (page: Page) => page.getByRole('dialog').getByRole('textbox');

async function openUniversity(page: Page) {
  await scrollHomeTo(page, banner(page));
  await banner(page).click();
  await button(page, 'جامعة الواحة').click();
}

test('a code sent to the work address opens the specialists, also when the page was loaded anew while the mail was read', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('member');
  const page = await openApp();
  await openUniversity(page);
  await entry(page).fill('mariam@example.org');
  await button(page, 'تحقّق').click();
  await expect(page.getByRole('alert')).toContainText('waha.example.com');
  await entry(page).fill('mariam ');
  await button(page, 'تحقّق').click();
  await expect(page.getByText('mariam@waha.example.com')).toBeVisible();

  await page.reload();
  await openUniversity(page);
  await expect(page.getByText('mariam@waha.example.com')).toBeVisible();
  await entry(page).fill('١٢٣٤');
  await button(page, 'تحقّق').click();
  await button(page, 'متابعة').click();
  await expect(page.getByRole('button', { name: /^أ\. / }).first()).toBeVisible();
  expect(await service.requests('v2.0/api/organizations/associates/send-otp')).toHaveLength(1);

  // The list has replaced the screen of organizations, so one step back is enough.
  await page.goBack();
  await banner(page).click();
  await expect(page.getByRole('button', { name: /^أ\. / }).first()).toBeVisible();
});

test('a list that can’t be loaded says so, and an organization that isn’t there can be asked for', async ({
  openApp,
  signIn,
  service,
}) => {
  await service.fail({ path: 'v2.0/api/organizations', status: 500 });
  await signIn('member');
  const page = await openApp();
  await scrollHomeTo(page, banner(page));
  await banner(page).click();
  await expect(button(page, 'حاول مرة أخرى')).toBeVisible();
  await button(page, 'اقترحها').click();
  await entry(page).nth(0).fill('واحة المعرفة');
  await entry(page).nth(1).fill('me@oasis.edu.sa');
  await button(page, 'إرسال').click();
  await expect(page.getByRole('alert')).toHaveText('مطلوب');
  await entry(page).nth(2).fill('٠٥٠١٢٣٤٥٦٧');
  await button(page, 'إرسال').click();
  await button(page, 'تم').click();
  const [request] = await service.requests('v2.0/api/business-requests/organizations');
  expect(request!.body).toEqual({
    organizationName: 'واحة المعرفة',
    phone: '0501234567',
    email: 'me@oasis.edu.sa',
  });
});
