import { file } from '../answers';
import { defineRoutes } from '../routing';

/** The terms of the real service stand on its web site. */
const TERMS = `<!doctype html>
<html lang="ar" dir="rtl">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>الشروط والأحكام</title>
  <style>
    body { max-width: 36rem; margin: 3rem auto; padding: 0 1rem; font: 1rem/1.9 system-ui; color: #0a1326 }
  </style>
  <h1>الشروط والأحكام</h1>
  <p>هذه نسخة للتطوير تعمل على جهازك. لا تُرسَل بياناتك إلى أي مكان، وتُحذف عند إيقافها.</p>
  <p>تنشر الخدمة شروطها وأحكامها كاملة في موقعها.</p>
</html>`;

export default defineRoutes((on) => {
  on.get('ar/terms-conditions', { access: 'browser' }, () => file('text/html; charset=utf-8', TERMS));
});
