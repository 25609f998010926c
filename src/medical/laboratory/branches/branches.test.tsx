/*
 * Drives the branch screen as a patient would, from the city to checkout, against a signed-in test
 * service. `choose`, `fill` and `openDetails` find things by their visible labels, and the tests
 * then look at the button, the messages, the screen in front or the requests made. The rules
 * covered are that a new city clears the branch, that the details are checked and tidied, and that
 * neither unpriced nor already paid tests reach payment.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { GetMedicalTestsApi, type LaboratoryTest } from '@/server/medical';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const name = { ar: 'فيتامين د', en: 'Vitamin D' };
const test1 = { _id: 'vitamin', name, description: name, originalCost: 80, pdfUrl: '' };

/**
 * A field is named by its title and its present value, so the city is "City, Choose your city" at
 * first and "City, Riyadh" later. Waiting for the dialog to go keeps the next press from meeting a
 * sheet that is still open.
 */
const choose = async (field: string, row: string | RegExp) => {
  await press(field);
  fireEvent.click(await screen.findByText(row));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
};
/**
 * Looked up at each call, so that it shows the button as it is after the latest change.
 */
const confirm = () => screen.getByRole('button', { name: strings.confirm });
const fill = (label: string, text: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value: text } });

/**
 * Ends with the press on confirm. What appears then depends on the tests: the details if they have
 * prices, a message if not.
 */
async function openDetails(tests: LaboratoryTest[], order?: string) {
  await openScreen('select-ziridu-brenche-screen', { tests, order });
  await choose(`${strings.city}, ${strings.city2}`, 'Riyadh');
  await choose(`${strings.address}, ${strings.state2}`, /Tahlia/);
  await press(strings.confirm);
}

/** A patient from abroad who has never given a name. */
const beFromAbroad = () =>
  act(() => {
    // The ID starts out as verified although it is empty. Checkout must later receive
    // `nationalIdVerified` as undefined, which shows that a number typed by hand doesn't inherit
    // the mark.
    store.dispatch({
      type: 'update-user-info',
      payload: {
        countryCode: '971',
        mobile: '501234567',
        fullName: '',
        fullNameEn: '',
        nationalId: '',
        nationalIdVerified: true,
      },
    });
  });

test('another city takes the branch back', async () => {
  await openScreen('select-ziridu-brenche-screen', { tests: [test1] });
  await choose(`${strings.city}, ${strings.city2}`, 'Riyadh');
  await choose(`${strings.address}, ${strings.state2}`, /Tahlia/);
  expect(confirm().getAttribute('aria-disabled')).not.toBe('true');
  await choose(`${strings.city}, Riyadh`, 'Jeddah');
  expect(confirm().getAttribute('aria-disabled')).toBe('true');
});

test('the details are checked, and go on to checkout with the tests and their branch', async () => {
  beFromAbroad();
  await openDetails([test1]);
  await screen.findByText(strings.ziriduAgreeShareInfo);
  // A number from abroad would become that of somebody else.
  expect(screen.getByLabelText<HTMLInputElement>(strings.mobileNumber2).value).toBe('');
  fireEvent.click(screen.getByRole('checkbox'));
  // The order matters, because each entry stays in the form. One word is refused as a name; two
  // words pass, and the missing ID is next; the ID in Arabic digits passes, and the empty mobile
  // number is what remains.
  const refusals: [field: string, text: string, problem: string][] = [
    [strings.Name, 'Noura', strings.mustHave4words],
    [strings.Name, 'Noura Alqahtaniyyah', strings.enterSuccessIdNumber],
    [strings.idNumber, '١٠٨', `*${strings.WrongNUmberEnterValidOne}`],
  ];
  for (const [field, text, problem] of refusals) {
    fill(field, text);
    await press(strings.confirm);
    await screen.findByText(problem);
  }
  fill(strings.mobileNumber2, '+966 0512345678');
  await press(strings.confirm);
  await waitFor(() => expect(inFront()?.name).toBe('payment-screen'));
  // The entries arrive tidied: "١٠٨" as "108", and "+966 0512345678" without its space and its
  // leading 0. The test's name, given in two languages, is now plain text.
  expect(inFront()?.params).toMatchObject({
    isZiridu: true,
    ziriduData: {
      tests: [{ _id: 'vitamin', name: 'Vitamin D', originalCost: 80 }],
      branch: { address: expect.stringMatching(/Tahlia/) },
      customeDate: {
        name: 'Noura Alqahtaniyyah',
        phone: '+966512345678',
        nationalId: '108',
        nationalIdVerified: undefined,
      },
    },
  });
});

test('tests without a price can’t be paid', async () => {
  await openDetails([{ ...test1, originalCost: undefined }]);
  await screen.findByText(strings.noPriceYet);
});

test('what a consultant asked for and was paid on another phone isn’t paid again', async () => {
  beFromAbroad();
  // Relies on the service's first order being paid. `test1` has a price, so it is the order's id,
  // not the tests, that stops the payment.
  const paid = (await GetMedicalTestsApi()).data[0]!;
  await openDetails([test1], paid._id);
  await screen.findByText(strings.ziriduAgreeShareInfo);
  fill(strings.Name, 'Noura Alqahtani');
  fill(strings.idNumber, '108');
  fill(strings.mobileNumber2, '512345678');
  fireEvent.click(screen.getByRole('checkbox'));
  await press(strings.confirm);
  await screen.findByText(strings.sendTestRequestBefore);
  expect(await service.requests('v2.0/api/ziridu/orders/:id')).toHaveLength(1);
});
