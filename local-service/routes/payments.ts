import { file } from '../answers';
import paymentsData from '../data/payments';
import { defineRoutes } from '../routing';

const html = (content: string) =>
  file(
    'text/html; charset=utf-8',
    `<!doctype html>
<html lang="ar" dir="rtl">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>الدفع · Payment</title>
  <style>
    body { max-width: 22rem; margin: 4rem auto; padding: 0 1rem; font: 1rem/1.8 system-ui; text-align: center }
    button { width: 100%; margin-top: .75rem; padding: .9rem; border: 0; border-radius: .5rem; font: inherit }
    button[value=paid] { background: #2970ff; color: #fff }
  </style>
  ${content}
</html>`,
  );

/** The app closes the page when it hears this. */
const CANCELED = `<script>
  const message = JSON.stringify({ paymentStatus: 'canceled' });
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
  else if (parent !== window) parent.postMessage(message, '*');
</script>`;

export default defineRoutes((on, { data }) => {
  const { find, settle } = data(paymentsData);

  on.get('payments/:id', { access: 'browser' }, ({ params }) =>
    html(`<h1>${find(params.id).amount} SAR</h1>
  <p>لا يُخصم شيء: هذه صفحة للتطوير.<br />Nothing is charged: this page is for development.</p>
  <form method="post" enctype="multipart/form-data">
    <button name="outcome" value="paid">ادفع · Pay</button>
    <button name="outcome" value="canceled">إلغاء · Cancel</button>
  </form>`),
  );

  on.post('payments/:id', { access: 'browser' }, ({ params, body }) => {
    const isPaid = body.outcome === 'paid';
    settle(params.id, isPaid);
    return html(isPaid ? '<h1>تم الدفع · Paid</h1>' : `<h1>أُلغي الدفع · Canceled</h1>${CANCELED}`);
  });
});
