import { type Page } from '@playwright/test';
import { answer, button, card, expect, test } from './fixtures';

const onlyPage = (...data: object[]) => ({ data, page: 1, pageCount: 1, totalCount: data.length });

/** The answers that put the patient's own needs first, in the order of the questions. */
const ownNeeds = [
  'أُصرّ حتى يكون ما أريد',
  'أنتظر الاعتذار، فنادرًا ما أكون المخطئ',
  'أغضب، أو أردّ بنقد أشد',
  'أتضايق لأنه ينشغل عني',
  'نجاحي يستحق الاحتفال، ونجاحه يزعجني أحيانًا',
  'أنا، فأنا أعرف ما هو الأفضل لنا',
  'أتضايق إن لم أعرف أين هو ومع من',
  'أقول ما أريد، وإن جرحه فهو حساس أكثر مما ينبغي',
  'ما أتذكره هو الصحيح، ولا أحب أن أُناقَش فيه',
  'أن أكون أولًا دائمًا، فأنا أستحق ذلك',
  'بالرضا إن نلت ما يكفي من الإعجاب، وبالضيق إن لم أنله',
];

async function answerAll(page: Page, from: number, to: number) {
  for (let at = from; at <= to; at += 1) await answer(page, at, ownNeeds[at - 1]!);
}

test('the questions about a relationship outlive a reload, and their result leads on to a measure', async ({
  openApp,
  signIn,
  service,
}) => {
  const banner = { _id: 'b1', name: 'x', type: 'narcissism-relationship-assessment', active: true, order: 1 };
  await service.fail({ path: 'v2.0/api/promotions', status: 200, body: onlyPage() });
  await service.fail({ path: 'v2.0/api/banners', status: 200, body: onlyPage(banner) });
  await signIn('member');
  const page = await openApp();
  const begin = async () => {
    await card(page, 'هل تستنزفك علاقتك؟').click();
    await button(page, 'ابدأ الآن').click();
  };
  await begin();
  await answerAll(page, 1, 4);
  await expect(page.getByRole('progressbar', { name: 'السؤال 5 ' })).toBeVisible();
  await page.reload();
  await begin();
  await answerAll(page, 5, 11);
  await expect(page.getByRole('heading', { name: 'احتياجك يأخذ المساحة الأكبر' })).toBeVisible();

  await card(page, 'هل تود أن تعرف نفسك أكثر؟').click();
  await expect(page.getByRole('heading', { name: 'مقياس الشخصية النرجسية' })).toBeVisible();
  await page.goBack();
  await expect(card(page, 'هل تستنزفك علاقتك؟')).toBeVisible();
});

test('from the measures of the home into one of them, and back', async ({ openApp, signIn }) => {
  await signIn('later');
  const page = await openApp();
  await page.getByRole('tab', { name: 'المقاييس' }).click();
  await card(page, 'القلق').click();
  await button(page, 'ابدأ الآن').click();
  await expect(page.getByRole('progressbar', { name: 'السؤال 1 ' })).toBeVisible();
  await button(page, 'رجوع').click();
  await expect(card(page, 'القلق')).toBeVisible();
});
