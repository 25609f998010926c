import { type Page } from '@playwright/test';
import { button, expect, openPreferences, tabs, test } from './fixtures';

const PROFILE = 'v2.0/api/patient/patientProfile';

const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
/** Closes a message about a failure. Found by its text, since the cross of a sheet has the same name. */
const closeProblem = (page: Page, text = 'Close') => page.getByText(text, { exact: true }).click();
const question = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('personal questions know what was answered, and lose nothing when a save fails', async ({
  openApp,
  signIn,
  service,
}) => {
  // Slow, since it answers all questions.
  test.slow();
  await signIn();
  const page = await openApp({ lang: 'en' });
  await tabs(page).last().click();
  // The menu checks whether the questions should open by themselves.
  await expect.poll(() => service.requests(PROFILE)).toHaveLength(1);
  await button(page, 'About you').click();
  await service.fail({ method: 'GET', path: PROFILE, status: 400, times: 1 });
  await button(page, 'Start').click();
  // Without the earlier answers, no questions are asked.
  await expect(page.getByText('We couldn’t load the earlier answers')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveCount(0);
  await button(page, 'Try again').click();

  await expect(radio(page, 'Yes')).toBeChecked();
  await button(page, 'Next').click();
  const told = page.getByRole('textbox', { name: 'What did they tell you?' });
  await expect(told).toHaveValue('قلق عام');
  await told.fill('Anxiety, and trouble sleeping');
  await button(page, 'Back').click();
  await expect(question(page, 'Have you seen a psychiatrist or psychologist before?')).toBeInViewport();
  await button(page, 'Back').click();

  // The questions continue where the patient has left them, even after a reload.
  await page.reload();
  await tabs(page).last().click();
  await button(page, 'About you').click();
  await button(page, 'Start').click();
  await button(page, 'Next').click();
  await expect(told).toHaveValue('Anxiety, and trouble sleeping');
  const violence = question(page, 'Has somebody at home ever hurt or threatened you?');
  for (let step = 0; step < 20 && !(await violence.isVisible()); step += 1) {
    await button(page, 'Next').click();
  }
  await radio(page, 'Yes').click();
  await expect(page.getByRole('button', { name: /1919$/ })).toBeVisible();
  const last = radio(page, 'On social media');
  for (let step = 0; step < 6 && !(await last.isVisible()); step += 1) {
    await button(page, 'Next').click();
  }

  await service.fail({ method: 'PUT', path: PROFILE, status: 500, times: 1 });
  await last.click();
  await expect(page.getByText(/can’t say whether this went through/)).toBeVisible();
  await closeProblem(page);
  await button(page, 'Save').dblclick();
  await expect(question(page, 'Your answers are saved')).toBeVisible();
  const saves = (await service.requests(PROFILE)).filter(({ method }) => method === 'PUT');
  expect(saves).toHaveLength(2);
  expect(saves[1]!.body).toMatchObject({
    oldDiagnosis: 'Anxiety, and trouble sleeping',
    subjectedToDomesticViolence: 'true',
    howYouKnowUS: 'SOCIAL_MEDIA',
    yearOfBirth: 1994,
  });
});

test('a case study stays with the person it was opened for, also when it closes by accident', async ({
  openApp,
  signIn,
  service,
}) => {
  test.slow();
  await signIn('family');
  const page = await openApp();
  await tabs(page).nth(1).click();
  await button(page, 'المحادثة').first().click();
  const open = () => button(page, 'ابدأ').first().click();
  await open();
  const sheet = page.getByRole('dialog', { name: 'حالتك' }).last();
  await expect(sheet.getByRole('heading', { name: 'عن لينا' })).toBeVisible();
  await sheet.getByRole('button', { name: 'ابدأ', exact: true }).click();
  const next = sheet.getByRole('button', { name: 'التالي', exact: true });

  await sheet.getByRole('radio', { name: 'نعم' }).click();
  const told = sheet.getByRole('textbox', { name: 'ماذا قيل حينها؟' });
  await expect(told).toBeVisible();
  await next.click();
  await expect(page.getByText('اكتب بضع كلمات هنا أولًا', { exact: false })).toBeVisible();
  await closeProblem(page, 'إغلاق');
  await told.fill('قلق منذ ٢ من السنوات');
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);
  await open();
  await expect(told).toHaveValue('قلق منذ 2 من السنوات');

  const save = sheet.getByRole('button', { name: 'حفظ', exact: true });
  const add = sheet.getByRole('button', { name: 'أضف شخصًا', exact: true });
  for (let step = 0; step < 40 && !(await add.isVisible()); step += 1) {
    await next.click();
  }
  await add.click();
  const form = page.getByRole('dialog', { name: 'أضف شخصًا' });
  await form.getByRole('radio', { name: 'الأم' }).click();
  await form.getByRole('textbox', { name: 'العمر' }).fill('٤٥');
  await form.getByRole('button', { name: 'أضف إلى القائمة' }).click();
  await expect(form).toHaveCount(0);
  await expect(sheet.getByText('45')).toBeVisible();
  await next.click();

  await service.fail({ method: 'PUT', path: PROFILE, status: 500, times: 1 });
  await save.click();
  await expect(page.getByText(/لا نعرف إن كان طلبك قد تم/)).toBeVisible();
  await closeProblem(page, 'إغلاق');
  // Even if the server never answers, the patient can leave, and no answer is lost.
  await service.fail({ method: 'PUT', path: PROFILE, delayMs: 120_000, times: 1 });
  await save.click();
  await page.keyboard.press('Escape');
  await expect(sheet).toHaveCount(0);
  await open();
  await save.click();
  await expect(sheet.getByRole('heading', { name: 'حُفظت إجاباتك' })).toBeVisible();
  const saved = (await service.requests(PROFILE)).filter(({ method }) => method === 'PUT').at(-1)!;
  expect(saved.body).toMatchObject({
    familyMemberId: expect.any(String),
    oldDiagnosis: 'قلق منذ 2 من السنوات',
    familyMember: [{ relation: expect.any(String), age: '45' }],
  });

  // The basic questions aren't asked again, and the earlier answers are there.
  await sheet.getByRole('button', { name: 'تم', exact: true }).click();
  await expect(sheet).toHaveCount(0);
  await open();
  await sheet.getByRole('button', { name: 'ابدأ', exact: true }).click();
  await expect(sheet.getByRole('heading', { name: 'ما أصعب شيء في هذه الأيام؟' })).toBeVisible();
});

test('an account closes after a warning of what is lost, also when the answer is', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openPreferences(page);
  await button(page, 'Delete my account').click();
  const sheet = page.getByRole('dialog', { name: 'Delete the account' });
  await expect(sheet).toContainText(/you will lose \d+ upcoming appointments and 185 SR/);
  await sheet.getByRole('checkbox').click();
  await button(page, 'Continue').click();
  const confirm = sheet.getByRole('button', { name: 'Delete for good' });
  await radio(page, 'Another reason').click();
  await radio(page, 'No').click();
  await expect(confirm).toBeDisabled();
  await sheet.getByRole('textbox').fill('I am moving away');

  await page.route(
    '**/soft-delete?*',
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await confirm.click();
  await closeProblem(page);
  // The server has words of its own for an account that is gone.
  await service.fail({ path: 'api/patients/:id/soft-delete', status: 404, body: { msg: 'No such patient' } });
  await confirm.click();
  await expect(tabs(page)).toHaveCount(0);
  const [request] = await service.requests('api/patients/:id/soft-delete');
  expect(request!.query).toEqual({
    reason: 'OTHERS',
    sharedDeletionWithConsultant: 'false',
    otherReason: 'I am moving away',
  });
});
