/*
 * Serves a few fixed web pages, so that their addresses open in a local build. Each entry of
 * `pages` becomes a route, and the template puts its title into the same short Arabic text.
 */
import { file } from '../answers';
import { defineRoutes } from '../routing';

/** A page of the public website, which a local build has nothing of. */
const page = (title: string) => `<!doctype html>
<html lang="ar" dir="rtl">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <style>
    body { max-width: 36rem; margin: 3rem auto; padding: 0 1rem; font: 1rem/1.9 system-ui; color: #0a1326 }
  </style>
  <h1>${title}</h1>
  <p>هذه نسخة للتطوير تعمل على جهازك. لا تُرسَل بياناتك إلى أي مكان، وتُحذف عند إيقافها.</p>
  <p>الصفحة كاملة في موقع الخدمة.</p>
</html>`;

export default defineRoutes((on) => {
  // The Arabic terms are listed with and without a closing slash, so each form has its own route.
  const pages = {
    'ar/terms-conditions': 'الشروط والأحكام',
    'ar/terms-conditions/': 'الشروط والأحكام',
    'en/terms-conditions/': 'Terms and conditions',
    blog: 'المدونة',
    'joinhalvio/': 'انضم إلى مختصينا',
    'articles/sadness': 'حين يطول الحزن',
    'articles/week': 'مقال الأسبوع',
  };
  Object.entries(pages).forEach(([address, title]) =>
    on.get(address, { access: 'browser' }, () => file('text/html; charset=utf-8', page(title))),
  );
});
