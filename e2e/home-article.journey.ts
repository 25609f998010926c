import { button, expect, test } from './fixtures';

const onlyPage = (...data: object[]) => ({ data, page: 1, pageCount: 1, totalCount: data.length });

test('the article of a banner leads to help lines and on to the questions, and is still open afterwards', async ({
  openApp,
  signIn,
  service,
}) => {
  const banner = { _id: 'b1', name: 'article', type: 'narcissism-article', active: true, order: 1 };
  await service.fail({ path: 'v2.0/api/promotions', status: 200, body: onlyPage() });
  await service.fail({ path: 'v2.0/api/banners', status: 200, body: onlyPage(banner) });
  await signIn('member');
  const page = await openApp();
  await page.getByRole('button', { name: /^النرجسية في العلاقة/ }).click();
  await button(page, 'إلى نهاية المقال').click();
  const helpLine = page.getByRole('button', { name: /1919$/ });
  await expect(helpLine).toBeInViewport();
  await button(page, 'هل تستنزفك علاقتك؟').click();
  await expect(button(page, 'ابدأ الآن')).toBeVisible();
  await page.goBack();
  await expect(helpLine).toBeInViewport();
  await button(page, 'العودة إلى البداية').click();
  await expect(page.getByRole('heading', { name: 'حين تُتعبك العلاقة' })).toBeInViewport();
});
