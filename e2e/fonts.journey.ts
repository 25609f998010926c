import { expect, test } from './fixtures';

test('the page itself asks for the fonts of the first screen, and for no others', async ({ openApp }) => {
  test.skip(process.env.APP?.startsWith('http'), 'The bundler gives the page without what the build adds.');
  const page = await openApp();
  await expect(page.getByRole('button', { name: 'التالي' })).toBeVisible();
  const early = await page
    .locator('link[rel=preload][as=font]')
    .evaluateAll((links) => links.map((link) => (link as HTMLLinkElement).href));

  const used = () =>
    page.evaluate(() => {
      const rules = Array.from(document.styleSheets)
        .flatMap((sheet) => Array.from(sheet.cssRules))
        .filter((rule) => rule instanceof CSSFontFaceRule);
      // The browser lists the fonts in the order of their rules.
      const fonts = Array.from(document.fonts);
      return rules
        .filter((_, index) => fonts[index]?.status === 'loaded')
        .map((rule) => new URL(/url\("(.*?)"\)/.exec(rule.cssText)![1]!, location.href).href);
    });
  await expect.poll(used).not.toEqual([]);
  await page.evaluate(() => document.fonts.ready);
  expect(new Set(await used())).toEqual(new Set(early));
});
