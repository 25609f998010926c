import { type Page } from '@playwright/test';
import { button, card, expect, goOffline, tabs, test } from './fixtures';

async function openCompanies(page: Page, name: string) {
  await tabs(page).last().click();
  await card(page, name).click();
}

test('an employee reads the mail elsewhere, comes back to a fresh app, and gets to the company’s specialists', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp();
  const toCode = async () => {
    await openCompanies(page, 'هل تعمل في شركة؟');
    await page.getByPlaceholder('ابحث عن شركتك').fill('paper');
    await expect(button(page, 'سحاب للطيران')).toHaveCount(0);
    await button(page, 'قارب الورق للنشر').click();
  };
  await toCode();
  await expect(page.getByRole('heading', { name: 'خصوصيتك أولًا' })).toBeVisible();
  await button(page, 'متابعة').click();
  await page.getByRole('radio', { name: 'بريد العمل' }).click();
  await button(page, 'متابعة').click();
  const email = page.getByRole('textbox', { name: 'بريد العمل' });
  await expect(email).toBeFocused();
  await email.fill('sultan@paper');
  await email.press('Enter');
  await expect(page.getByRole('alert')).toContainText('name@example.com');
  await email.fill('sultan@paper.example.com ');
  await email.press('Enter');
  const code = page.getByRole('textbox', { name: 'الرمز المرسل بالبريد' });
  await expect(code).toBeVisible();

  await page.reload();
  await toCode();
  await expect(page.getByText('sultan@paper.example.com')).toBeVisible();
  // The code works once, so only the registration is tried again.
  await service.fail({ path: '/portal/api/employee', status: 500, times: 1 });
  await code.fill('١٢٣٤');
  await button(page, 'تحقّق').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await button(page, 'تحقّق').click();

  const companyCode = page.getByRole('textbox', { name: 'رمز الشركة' });
  await companyCode.fill('NAKHLA24');
  await button(page, 'تحقّق').click();
  await expect(page.getByRole('alert')).toHaveText('الرمز غير صحيح');
  await companyCode.fill('PAPER24');
  await goOffline(page);
  await button(page, 'تحقّق').click();
  await expect(page.getByRole('alert')).toHaveText('حدث خطأ ما. حاول مرة أخرى.');
  await page.context().setOffline(false);
  await button(page, 'تحقّق').click();
  await expect(page.getByText('أهلًا سلطان الدوسري في قارب الورق للنشر')).toBeVisible();
  await button(page, 'متابعة').click();
  await expect(page.getByPlaceholder('ابحث بالاسم')).toBeVisible();

  // The list has replaced the screen of companies, so one step back is enough.
  await page.goBack();
  await expect(card(page, 'هل تعمل في شركة؟')).toBeVisible();
});

test('a company that isn’t listed is asked for, once the form is right', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp({ lang: 'en' });
  const toForm = async () => {
    await openCompanies(page, 'Do you work for a company');
    await button(page, 'Ask now').click();
  };
  await toForm();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await field('Name of the company').fill('Oasis');
  await page.reload();
  await toForm();
  await field('Your name').fill('Noura');
  await field('Your position').fill('Nurse');
  await field('E-mail').fill('noura+work@example.com');
  await field('Phone number').fill('٠٥٠١');
  await field('Number of employees').fill('١٢');
  await button(page, 'Send').click();
  // The form scrolls back to the field that is wrong.
  await expect(field('E-mail')).toBeInViewport();
  await expect(page.getByRole('alert')).toHaveText('Please check this e-mail address.');
  await field('E-mail').fill('noura@example.com');
  await page.getByRole('radio', { name: 'Google' }).click();
  await button(page, 'Send').click();
  await expect(page.getByRole('dialog', { name: 'Thank you, we have your request' })).toBeVisible();
  const [sent] = await service.requests('v2.0/api/business-requests');
  expect(sent!.body).toEqual({
    companyName: 'Oasis',
    employeeName: 'Noura',
    jobDescription: 'Nurse',
    employeesCount: '12',
    phone: '0501',
    email: 'noura@example.com',
    reachedVia: 'GOOGLE',
  });
});
