/*
 * Shows a page on which a developer chooses how a payment ends, and settles it that way. The form
 * has a button for each outcome and posts back to its own address, where the choice goes to
 * `settle` and the matching page from `ENDS` is the answer. The page for a canceled payment also
 * runs a script that tells the app.
 */
import { file } from '../answers';
import paymentsData, { OUTCOMES, type Outcome } from '../data/payments';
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

/**
 * The type asks for a page for every `Outcome`, so a new outcome doesn't compile until it has one
 * here.
 */
const ENDS: Record<Outcome, string> = {
  paid: '<h1>تم الدفع · Paid</h1>',
  failed: '<h1>رُفض الدفع · Refused</h1>',
  insufficient: '<h1>الرصيد لا يكفي · Not enough money</h1>',
  canceled: `<h1>أُلغي الدفع · Canceled</h1>${CANCELED}`,
};

export default defineRoutes((on, { data }) => {
  const { find, settle } = data(paymentsData);

  on.get('payments/:id', { access: 'browser' }, ({ params }) =>
    html(`<h1>${find(params.id).amount} SAR</h1>
  <p>لا يُخصم شيء: هذه صفحة للتطوير.<br />Nothing is charged: this page is for development.</p>
  <form method="post" enctype="multipart/form-data">
    <button name="outcome" value="paid">ادفع · Pay</button>
    <button name="outcome" value="failed">يرفض البنك · The bank refuses</button>
    <button name="outcome" value="insufficient">الرصيد لا يكفي · Not enough money</button>
    <button name="outcome" value="canceled">إلغاء · Cancel</button>
  </form>`),
  );

  on.post('payments/:id', { access: 'browser' }, ({ params, body }) => {
    // A missing or unknown outcome counts as canceled: 'refund' matches nothing, so `find` gives
    // undefined. This way `ENDS` has a page for whatever is settled.
    const outcome = OUTCOMES.find((known) => known === body.outcome) ?? 'canceled';
    settle(params.id, outcome);
    return html(ENDS[outcome]);
  });
});
