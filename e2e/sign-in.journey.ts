/*
 * Covers the ways into the app: by number and code as a new patient, from a link, as a guest who
 * signs in later, and with a number from abroad. Along the way pages are reloaded and requests
 * fail or hang, and the patient must neither get stuck nor have to write things twice. The last
 * journeys measure whether the field stays visible when a keyboard covers part of the window. Most
 * steps wait for the focus before typing, since the keyboard writes into whichever field has it.
 */
import { type Locator, type Page } from '@playwright/test';
import { idOf } from '../local-service/records';
import { button, expect, signInByEmail, tabs, test } from './fixtures';

/**
 * An exact name keeps out fields whose names merely contain this one.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Walks through the intro to its last page. */
async function passIntro(page: Page, next: string) {
  for (let step = 0; step < 2; step += 1) await button(page, next).click();
}

test('a new patient comes in by number, code and profile, past every wrong turn', async ({
  openApp,
  service,
}) => {
  const page = await openApp();
  await passIntro(page, 'التالي');
  await button(page, 'تسجيل الدخول').click();

  // Arabic digits count as digits: these three are too few, and the ten below stand for
  // 0555555555.
  await field(page, 'رقم الجوال').fill('٠٥٥');
  await button(page, 'متابعة').click();
  await expect(page.getByRole('alert')).toContainText('الرقم غير صحيح');
  await field(page, 'رقم الجوال').fill('٠٥٥٥٥٥٥٥٥٥');
  await button(page, 'متابعة').click();

  // The field of the code page has the focus, so the patient can type at once.
  await expect(field(page, 'رمز التحقق')).toBeFocused();
  await page.keyboard.type('0000');
  await expect(page.getByRole('alert')).toHaveText('الرمز غير صحيح');
  // The field keeps the focus after a wrong code, so the right one can be typed without a tap.
  await expect(field(page, 'رمز التحقق')).toBeFocused();
  await page.keyboard.type('1234');

  await expect(field(page, 'الاسم')).toBeFocused();
  await page.keyboard.type('سارة');
  // Neither the code nor the name has to be written again.
  await page.reload();
  await expect(field(page, 'الاسم')).toHaveValue('سارة');
  await expect(field(page, 'الاسم')).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(field(page, 'البريد الإلكتروني')).toBeFocused();
  // This address belongs to another account, which the service reports. Only the changed one gets
  // through.
  await page.keyboard.type('noura@example.com');
  await button(page, 'تأكيد').click();
  await expect(page.getByRole('alert')).toHaveText('هذا البريد مسجّل لحساب آخر');
  await field(page, 'البريد الإلكتروني').fill('sara@example.com');
  await button(page, 'تأكيد').click();

  // The patient's goals: three at most, and none is lost when a save fails.
  const goal = (name: string) => page.getByRole('checkbox', { name, exact: true });
  const closeProblem = () => page.getByText('إغلاق', { exact: true }).click();
  // The saves expected below hold just the second and third of these names. The first gives way to
  // the others, the fourth is tapped off again afterwards, and the fifth is one too many and
  // brings up the message.
  for (const name of ['هدف آخر', 'قلق أقل', 'نوم أفضل', 'علاقات أقرب', 'التعامل مع الحزن']) {
    await goal(name).click();
  }
  await closeProblem();
  await goal('علاقات أقرب').click();
  // The start of the app writes to the same address.
  const started = page.waitForResponse((reply) => reply.request().method() === 'PATCH');
  await page.reload();
  await started;
  await expect(goal('نوم أفضل')).toBeChecked();
  await service.fail({ method: 'PATCH', path: 'api/patients/:id', status: 500, times: 1 });
  await button(page, 'تأكيد').click();
  await closeProblem();
  // A double tap must save only once. With the save that failed this makes two.
  await button(page, 'تأكيد').dblclick();

  await expect(tabs(page)).toHaveCount(5);
  const changes = await service.requests('api/patients/:id');
  const goals = ['Less anxiety', 'Better sleep'].map((name) => idOf('goal', name));
  // Leaves out changes without goals, such as the one that the app sends when it starts.
  const saves = changes.filter(({ body }) => Object.hasOwn(body as object, 'goals'));
  expect(saves.map(({ body }) => body)).toEqual([{ goals }, { goals }]);
  // One check for the wrong code and one for the right one: the reloads have not sent the code
  // again.
  expect(await service.requests('api/verify')).toHaveLength(2);
  await page.reload();
  await expect(tabs(page)).toHaveCount(5);
});

for (const [path, title] of [
  ['ar/programs/63a2f550f5e025e3a50cc6c7', 'A life with meaning'],
  ['ar/halvio/community/all', 'Community'],
  [`ar/halvio/clinic/${idOf('clinic', 'Anxiety and mood clinic')}`, 'Anxiety and mood clinic'],
] as const) {
  // The title of the page is part of the name, since each test in a file needs a name of its own.
  test(`a new patient finds what their link led to, though the page was loaded again before the code came: ${title}`, async ({
    openApp,
  }) => {
    const page = await openApp({ lang: 'en', path });
    await passIntro(page, 'Next');
    await button(page, 'Sign in').click();
    await field(page, 'Mobile number').fill('555555555');
    await button(page, 'Continue').click();
    await expect(field(page, 'Verification code')).toBeFocused();
    // The number has been sent and the code not yet typed. The page must come back at the code,
    // and the link must survive as well.
    await page.reload();
    await expect(field(page, 'Verification code')).toBeFocused();
    await page.keyboard.type('1234');
    await expect(field(page, 'Name')).toBeFocused();
    await page.keyboard.type('Sara');
    await button(page, 'Confirm').click();
    await expect(page).toHaveTitle('What would you like to work on? · Halvio');
    // The question about goals lies over the page of the link, so one step back has to lead there.
    await page.goBack();
    await expect(page).toHaveTitle(`${title} · Halvio`);
  });
}

test('a guest looks around, is asked to sign in, and stays where they were', async ({ openApp }) => {
  const page = await openApp({ lang: 'en' });
  await passIntro(page, 'Next');
  await page.getByText('Maybe later').click();
  await page.getByRole('tab', { name: 'Events', exact: true }).click();
  await expect(page.getByText('Gentle boundaries')).toBeVisible();
  await tabs(page).nth(1).click();
  const prompt = page.getByRole('dialog', { name: 'Sign in to continue' });
  // A guest may decline. The next tap on the same tab asks again.
  await prompt.getByRole('button', { name: 'Close' }).click();
  await expect(prompt).toBeHidden();

  await tabs(page).nth(1).click();
  await signInByEmail(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The list that the guest was looking at is the patient's now.
  await expect(page.getByText('You’ve joined').first()).toBeVisible();
  // The tab that asked for a sign-in before now simply opens.
  await tabs(page).nth(1).click();
  await expect(tabs(page).nth(1)).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('outside Saudi Arabia the patient chooses the country and how the code comes', async ({
  openApp,
  service,
}) => {
  const page = await openApp({ lang: 'en', path: 'ar/halvio-business/token' });
  // The field takes the focus when the page is in place, and would take it from the link.
  await expect(field(page, 'Mobile number')).toBeFocused();
  // The wait for the new window begins before the key is pressed, or the window could open
  // unnoticed.
  const terms = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'terms and conditions' }).press('Enter');
  expect((await terms).url()).toContain('terms-conditions');
  await page.getByRole('button', { name: /Country or region/ }).click();
  await page.getByRole('button', { name: /Egypt/ }).click();
  await field(page, 'Mobile number').fill('01012345678');
  await button(page, 'Continue').click();
  const channels = page.getByRole('dialog', { name: 'Get your code' });
  await channels.getByRole('radio', { name: 'WhatsApp' }).click();
  await channels.getByRole('button', { name: 'Continue' }).click();
  await expect(channels).toBeHidden();
  // The zero in front is dropped for display, while the request below carries the number as it was
  // written and the country code apart from it.
  await expect(page.getByText('+20 1012345678')).toBeVisible();
  expect(await service.requests('api/auth')).toMatchObject([
    { body: { mobile: '01012345678', countryCode: '20', sendViaWhatsApp: true } },
  ]);
});

test('a patient gets in past a check and a new code that never come to an end', async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: 'ar/halvio-business/token' });
  await field(page, 'رقم الجوال').fill('555555555');
  await button(page, 'متابعة').click();
  await expect(field(page, 'رمز التحقق')).toBeFocused();
  // Only the first check hangs, so the second code is answered. Requests for a new code hang every
  // time.
  await service.hold({ path: 'api/verify', times: 1 });
  await service.hold({ path: 'api/otp/resend' });
  // The check of this code never ends, and must not keep the patient from typing another.
  await page.keyboard.type('0000');
  await button(page, 'استلام الرمز عبر واتساب').click();
  await expect(field(page, 'رمز التحقق')).toBeFocused();
  await page.keyboard.type('1234');
  await expect(field(page, 'الاسم')).toBeFocused();
});

/** In a phone's browser the keyboard covers the page, and only the visible part of the window shrinks. */
async function raiseKeyboard(page: Page, height: number) {
  // Gives the visible part a fixed height and reports the change as a browser would, while the
  // height of the window stays the same. The property can't be set to another height afterwards,
  // so use this once for each page that is loaded.
  await page.evaluate((covered) => {
    Object.defineProperty(window.visualViewport, 'height', { value: window.innerHeight - covered });
    window.visualViewport!.dispatchEvent(new Event('resize'));
  }, height);
  // Sheets take a moment to change their height.
  await page.waitForTimeout(700);
}

/**
 * Looks at what lies on top in the middle of the control. It has to be the control or something
 * inside it, and the lower edge must be within the visible part. Outside the window nothing is
 * found, which counts as out of sight.
 */
const isInSight = (control: Locator) =>
  control.evaluate((element) => {
    const { x, y, width, height, bottom } = element.getBoundingClientRect();
    const onTop = document.elementFromPoint(x + width / 2, y + height / 2);
    return element.contains(onTop) && bottom <= window.visualViewport!.height;
  });

test('the keyboard of a phone’s browser leaves the field and the button in sight', async ({ openApp }) => {
  const page = await openApp({ path: 'ar/halvio-business/token' });
  const phone = field(page, 'رقم الجوال');
  await expect(phone).toBeFocused();
  await raiseKeyboard(page, 336);
  for (const control of [phone, button(page, 'متابعة')]) {
    // Asks repeatedly, since the page may still be moving.
    await expect.poll(() => isInSight(control)).toBe(true);
  }
});

test('with the phone on its side the field is in sight, also above the keyboard', async ({
  openApp,
  page,
}) => {
  // The size is set before the app opens, so that it starts on its side.
  await page.setViewportSize({ width: 844, height: 390 });
  await openApp({ path: 'ar/halvio-business/token' });
  const phone = field(page, 'رقم الجوال');
  await expect(phone).toBeFocused();
  await expect.poll(() => isInSight(phone)).toBe(true);
  // Of the 390 pixels 190 remain, so the field has to end at or above that line.
  await raiseKeyboard(page, 200);
  await expect.poll(() => isInSight(phone)).toBe(true);
});
