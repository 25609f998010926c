import { type Page } from '@playwright/test';
import { idOf } from '../local-service/records';
import { button, expect, tabs, test } from './fixtures';

const TRIGGER = 'api/appointments-v3/instant/insurance/preauth/trigger';
const complaint = (page: Page) => page.getByRole('textbox', { name: 'What do you need help with?' });

/** From the list of sessions to the form. The session that comes first still needs its request. */
async function openForm(page: Page) {
  await tabs(page).nth(1).click();
  await page
    .getByRole('button', { name: /^Dr\. / })
    .first()
    .click();
  await button(page, 'Send your request').click();
}

test('a request survives a reload, is sent once, and its answer leads to the session', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('insured');
  const page = await openApp({ lang: 'en' });
  await openForm(page);
  await complaint(page).fill('I wake up at three every night');
  await page.reload();
  await openForm(page);
  await expect(complaint(page)).toHaveValue('I wake up at three every night');
  await button(page, 'Send').click();
  await expect(page.getByText('Required')).toHaveCount(2);

  await button(page, 'Choose from the list, What fits best?').click();
  await page.getByRole('textbox', { name: /^Search/ }).fill('sleep');
  await page.getByRole('radio', { name: 'Trouble sleeping' }).click();
  await page.getByRole('textbox', { name: 'How long has it lasted?' }).fill('٢');
  await button(page, 'Days, How long has it lasted?').click();
  await page.getByRole('menuitem', { name: 'Weeks' }).click();
  // The insurer gets the request, but the reply is lost.
  await page.route(`**/${TRIGGER}`, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button(page, 'Send').dblclick();
  await expect(page.getByText('Your insurer has your request')).toBeVisible();
  const sent = await service.requests(TRIGGER);
  expect(sent).toHaveLength(1);
  expect(sent[0]!.body).toMatchObject({
    insuranceData: { durationOfIllness: '2', durationOfIllnessUnit: 'weeks', dob: '1990-07-17' },
  });

  await service.consultant('decide', { who: 'insured' });
  // The servers know this patient as one who reads Arabic.
  await page.getByRole('button', { name: 'وافقت شركة التأمين على جلستك.' }).click();
  await expect(page.getByText('Everything is ready.')).toBeVisible();
  await button(page, 'Sessions').click();
  await expect(tabs(page).nth(1)).toHaveAttribute('aria-selected', 'true');
  await page
    .getByRole('button', { name: /^Dr\. / })
    .first()
    .click();
  await expect(button(page, 'Open the chat')).toBeVisible();
});

test('a refusal says why, and leads to specialists whom the policy covers', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('insured');
  const page = await openApp({ lang: 'en' });
  await tabs(page).nth(1).click();
  await page
    .getByRole('button', { name: /^Dr\. / })
    .nth(1)
    .click();
  await page.getByRole('dialog').getByText('الخدمة غير مشمولة في الوثيقة').waitFor();
  await page.getByRole('dialog').getByRole('button').last().click();
  await button(page, 'Book another').click();
  await expect
    .poll(async () => (await service.requests()).map(({ query }) => query.cchi))
    .toContain(idOf('policy', 'of the insured'));
  await page.goBack();
  await expect(tabs(page).nth(1)).toBeVisible();
});
