import { type Page } from '@playwright/test';
import { button, expect, goOffline, openPreferences, tabs, test } from './fixtures';

/** Opens the help from the menu of a session's chat. */
async function askForHelp(page: Page) {
  await tabs(page).nth(1).click();
  await button(page, 'Chat').first().click();
  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Help' }).click();
}

async function openQuestion(page: Page, title: string) {
  await button(page, 'Frequently asked questions').click();
  await page.getByRole('button', { name: title }).click();
}

async function openRefund(page: Page) {
  await askForHelp(page);
  await openQuestion(page, 'When do I get my refund?');
  await button(page, 'Ask for a refund').click();
}

test('a refund is asked for with a reason, and the request stands first among the patient’s own', async ({
  openApp,
  signIn,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openRefund(page);
  await button(page, 'Confirm').click();
  await expect(page.getByText('Please select at least one reason')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('checkbox', { name: 'Another reason' }).click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Please specify the reason for the refund')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('textbox', { name: 'Tell us the reason' }).fill('Nobody came');
  await button(page, 'Confirm').click();
  await button(page, 'Follow my request').click();
  await expect(page.getByRole('button', { name: /^Refund, #48213, pending/ })).toBeVisible();
});

test('a refund is asked for the same session after the notice of another one was opened', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openRefund(page);
  await page.getByRole('checkbox', { name: 'I booked it by mistake' }).click();
  await service.consultant('write', { appointmentId: '303215a3905e363d40cf25a2', message: 'مساء الخير' });
  await page.getByText('رسالة جديدة').click();
  await expect(page.getByText('مساء الخير', { exact: true })).toBeInViewport();
  await page.goBack();
  await button(page, 'Confirm').click();
  await expect(page.getByText('We have your request')).toBeVisible();
  const filed = await service.requests('v2.0/api/tickets/normal');
  expect(filed.map(({ body }) => body)).toMatchObject([
    { appointmentId: '62dc09e388149fc89e76872b', refundRequestReason: ['BOOKED_BY_MISTAKE'] },
  ]);
});

test('a session that is still to come is cancelled from the questions', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp({ lang: 'en' });
  await askForHelp(page);
  // The first attempt and the automatic ones after it.
  await service.fail({ path: 'v2.0/api/faq/', status: 500, times: 4 });
  await button(page, 'Frequently asked questions').click();
  await button(page, 'Try again').click();
  await page.getByRole('button', { name: 'Can I cancel my session?' }).click();
  await button(page, 'Cancel the session').click();
  await page.getByRole('radio').first().click();
  await button(page, 'Cancel the session').click();
  await expect(page.getByText('Your session is cancelled')).toBeVisible();
});

/** Opens the sheet in which a patient without requests writes the first one. */
async function openForm(page: Page) {
  await openPreferences(page);
  await button(page, 'Help').click();
  await button(page, 'My requests').click();
  await expect(page.getByText('No requests yet')).toBeVisible();
  await button(page, 'New request').click();
}

const words = (page: Page) => page.getByRole('textbox', { name: 'What is it about?' });

test('the words of a request outlive a closed sheet and a lost connection, and go once', async ({
  openApp,
  signIn,
  service,
  context,
}) => {
  await signIn('member');
  const page = await openApp({ lang: 'en' });
  await openForm(page);
  await words(page).fill('The sound broke off');
  // While the sheet opens, a tap beside it doesn't close it.
  await expect(async () => {
    await page.mouse.click(200, 20);
    await expect(words(page)).toHaveCount(0, { timeout: 1000 });
  }).toPass();
  await button(page, 'New request').click();
  await page.getByRole('radio', { name: 'Complaint' }).click();
  await goOffline(page);
  await button(page, 'Send').click();
  await expect(page.getByRole('dialog').last()).toContainText('You seem to be offline');
  await context.setOffline(false);
  await button(page, 'Close').last().click();
  await expect(words(page)).toHaveValue('The sound broke off');
  await button(page, 'Send').dblclick();
  await expect(page.getByRole('heading', { name: 'We have your request' })).toBeVisible();
  await button(page, 'Done').click();
  await expect(page.getByRole('button', { name: /^Complaint, #/ })).toHaveCount(1);
  expect(await service.requests('v2.0/api/tickets/normal')).toHaveLength(1);
});

test('a request that was begun is still there when the page is loaded again', async ({ openApp, signIn }) => {
  await signIn('member');
  const page = await openApp({ lang: 'en' });
  await openForm(page);
  await words(page).fill('The sound broke off');
  await page.reload();
  await openForm(page);
  await expect(words(page)).toHaveValue('The sound broke off');
});
