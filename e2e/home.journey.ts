import { button, expect, test } from './fixtures';

declare const halvioRecorder: { clickPush(data: { deepLink: string }): void };

test('a new patient is taken around the home once, also to what lies below the window', async ({
  openApp,
  service,
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await service.realtime.set('isNextNewUserHaveTourGuide', { value: true });
  await openApp();
  for (let step = 0; step < 2; step += 1) await button(page, 'التالي').click();
  await button(page, 'تسجيل الدخول').click();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await field('رقم الجوال').fill('0555555555');
  await button(page, 'متابعة').click();
  await expect(field('رمز التحقق')).toBeFocused();
  await page.keyboard.type('1234');
  await field('الاسم').fill('سارة');
  await field('البريد الإلكتروني').fill('sara@example.com');
  await button(page, 'تأكيد').click();
  await page.getByRole('checkbox', { name: 'قلق أقل', exact: true }).click();
  await button(page, 'تأكيد').click();

  const tab = (name: string) => page.getByRole('tab', { name, exact: true, selected: true });
  const first = page.getByText('عِش تغييرًا يساوي عامًا كاملًا');
  await expect(first).toBeVisible();
  await expect(tab('المقاييس')).toBeVisible();
  // It waits while a push has opened something else.
  await page.evaluate(() => halvioRecorder.clickPush({ deepLink: 'halvioapp://ar/programs/p1' }));
  await expect(first).toHaveCount(0);
  await page.goBack();
  await expect(first).toBeVisible();
  await button(page, 'التالي').last().click();
  await expect(page.getByText('مختصو هالفيو هنا ليساعدوك')).toBeVisible();
  await expect(page.getByText('احجز جلسة فورية')).toBeInViewport({ ratio: 1 });
  await button(page, 'التالي').last().click();
  await button(page, 'إنهاء').click();
  await expect(tab('الجلسات')).toBeVisible();
  await expect(page.getByText('صحتك النفسية مهمة')).toHaveCount(0);
});

test('a link to a list leads out of a chat to its section of the home', async ({ openApp, signIn }) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await page.getByText('Your session is running').click();
  const message = page.getByRole('textbox', { name: 'Write a message' });
  await expect(message).toBeVisible();
  await page.evaluate(() => halvioRecorder.clickPush({ deepLink: 'halvioapp://ar/courses/all' }));
  // The list below has a tab "All courses".
  const courses = page.getByRole('tab', { name: 'Courses', exact: true, selected: true });
  await expect(courses).toBeInViewport({ ratio: 1 });
  await expect(message).toHaveCount(0);
});
