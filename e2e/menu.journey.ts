import { type Page } from '@playwright/test';
import { button, expect, tabs, test } from './fixtures';

const openMenu = (page: Page) => tabs(page).last().click();
const pageTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

test('the pages of the menu share one header, which goes away and comes back with the list', async ({
  page,
  signIn,
  openApp,
}) => {
  await signIn();
  await openApp({ lang: 'en' });
  await openMenu(page);
  const bar = pageTab(page, 'Profile');
  const barIsAtTop = async () => (await bar.boundingBox())!.y < 60;
  await expect.poll(barIsAtTop).toBe(false);

  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 600);
  await expect.poll(barIsAtTop).toBe(true);

  // A short page, which can't scroll that far. Its first row is still below the bar.
  await pageTab(page, 'Health tracker').click();
  const first = row(page, 'Mental health assessments');
  await expect(first).toBeInViewport();
  await expect.poll(barIsAtTop).toBe(true);
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, -900);
  await expect.poll(barIsAtTop).toBe(false);
  await pageTab(page, 'Profile').click();
  await expect(row(page, 'About you')).toBeInViewport();

  await row(page, 'Favourites').click();
  await page.goBack();
  await expect(pageTab(page, 'Profile')).toHaveAttribute('aria-selected', 'true');

  // The community is another tab. Its row also opens it when it was open before.
  const posts = button(page, 'Write a post');
  await tabs(page).nth(2).click();
  await expect(posts).toBeVisible();
  await openMenu(page);
  await expect(posts).toBeHidden();
  await pageTab(page, 'Wellness services').click();
  await row(page, 'Halvio community').click();
  await expect(posts).toBeVisible();
});

/** What the rows of each page lead to. */
const ROWS = {
  Profile: {
    'About you': 'A few words about you',
    'Halvio Plus': 'Halvio Plus',
    Wallet: 'Wallet',
    'Payments and invoices': 'Payments and invoices',
    Favourites: 'Favourites',
    'Family members': 'Family members',
    'Send a gift': 'Gift a friend',
    'Invite a friend': 'Invite a friend',
    'My files': 'My files',
    'Do you work for a company': 'Halvio Business',
  },
  'Health tracker': {
    'Mental health assessments': 'Mental health assessments',
    Prescriptions: 'Prescriptions',
    'Health insurance': 'Health insurance',
    'Laboratory tests': 'Laboratory tests',
    'Medical reports': 'Medical reports',
    'My programs': 'Programs',
  },
  'Wellness services': {
    'Mood tracker': 'History',
    'Halvio Business': 'Halvio Business',
    Events: 'Events',
    'Recorded courses': 'Courses',
    'Support groups': 'Support groups',
    'Do you study or work at a university': 'Universities and organizations',
  },
  Preferences: { Help: 'How can we help?', 'Important numbers': 'Important numbers' },
};

async function followRows(page: Page, rows: Record<string, string>) {
  for (const [name, title] of Object.entries(rows)) {
    await row(page, new RegExp(`^${name}`)).click();
    await expect(page).toHaveTitle(`${title} · Halvio`);
    await page.goBack();
    await expect(page).toHaveTitle('Menu · Halvio');
  }
}

test('each row leads to its screen, and the way back to its page', async ({ page, signIn, openApp }) => {
  await signIn('later');
  await openApp({ lang: 'en' });
  await openMenu(page);
  for (const [name, rows] of Object.entries(ROWS)) {
    await pageTab(page, name).click();
    await followRows(page, rows);
    await expect(pageTab(page, name)).toHaveAttribute('aria-selected', 'true');
  }
});

test('a change of language leads back to its row', async ({ page, signIn, openApp }) => {
  await signIn();
  await openApp();
  await openMenu(page);
  await pageTab(page, 'التفضيلات').click();
  await row(page, 'اللغة').click();
  await page.getByRole('radio', { name: 'English' }).click();
  await expect(pageTab(page, 'Preferences')).toHaveAttribute('aria-selected', 'true');
  await expect(row(page, 'Language')).toBeInViewport();
});

test('a guest has one page, and signs in from it', async ({ page, openApp }) => {
  await openApp({ lang: 'en' });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();
  await openMenu(page);
  await expect(page.getByText('Visitor')).toBeVisible();
  await expect(pageTab(page, 'Profile')).toHaveCount(0);
  await expect(button(page, 'Log out')).toHaveCount(0);
  await followRows(page, {
    'Mental health assessments': 'Mental health assessments',
    'Health insurance': 'Health insurance',
    'Laboratory tests': 'Laboratory tests',
    ...ROWS.Preferences,
  });
  await button(page, 'Sign in').click();
  await expect(page.getByRole('dialog')).toBeVisible();
});
