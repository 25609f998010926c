/*
 * Opens the document sheet as patients with different identities and checks what they get to see:
 * the document, a question about who they are, a refusal or the choice of a language. The files
 * platform and the PDF view are replaced, so downloads can succeed or fail on demand and a shown
 * document becomes plain text. The patient is set in the shared store before the sheet opens, and
 * most tests then press through the flow as a user would.
 */
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { bytesOf, download, keepFile } from '@/platform/files';
import { GetPrescriptionsAPI } from '@/server/medical';
import { signedInService } from '@/server/testing';
import { openSheet, press } from '@/shell/testing';
import { AppointmentDetailsVerifyId, type SheetDocument } from '.';

// Only these three functions are replaced; the rest of the module stays real.
jest.mock('@/platform/files', () => ({
  ...jest.requireActual<object>('@/platform/files'),
  download: jest.fn(),
  bytesOf: jest.fn(),
  keepFile: jest.fn(),
}));
// Renders just a text with the title, so a test can find a shown document by, for example, 'PDF:
// Invoice'.
jest.mock('@/platform/pdf', () => ({ PdfView: ({ title }: { title: string }) => `PDF: ${title}` }));

const service = signedInService();
// `mockReset` also drops counted calls and leftover one-time answers. Without it the count of
// downloads in the last test would include those of earlier tests.
beforeEach(() => {
  jest
    .mocked(download)
    .mockReset()
    .mockImplementation(async (uri, name) => ({ uri, name, mimeType: 'application/pdf' }));
  jest.mocked(bytesOf).mockResolvedValue(new TextEncoder().encode('%PDF'));
  jest.mocked(keepFile).mockReset().mockResolvedValue('saved');
});

const be = (payload: object) => act(() => void store.dispatch({ type: 'update-user-info', payload }));
/**
 * The birth date is written day first. The same day as '1994-03-14' is used below as one that
 * can't be printed.
 */
const known = { nationalId: '1087654321', date_of_birth: '14/03/1994' };
const open = (document: SheetDocument) =>
  openSheet((state) => <AppointmentDetailsVerifyId state={state} />, document);

// Each row holds the name of the case, the patient, the document and what must appear. The last is
// either a key of `strings` or the literal text.
test.each<[string, object, SheetDocument, string]>([
  ['a report', known, { medicalReport: 'r' }, 'PDF: Medical report'],
  ['a report without an identity', { nationalId: '' }, { medicalReport: 'r' }, 'checkIdentityMessage'],
  [
    'a birth date that can’t be printed',
    { ...known, date_of_birth: '1994-03-14' },
    { medicalReport: 'r' },
    'checkIdentityMessage',
  ],
  [
    'an invoice without an identity',
    { nationalId: '' },
    { halvioPlusId: 'h' },
    'PDF: Halvio Plus Subscription',
  ],
  [
    'a minor’s report',
    { date_of_birth: '01/01/2015' },
    { medicalReport: 'r' },
    'isLessThan18ForPrescreption',
  ],
  [
    'a minor’s membership',
    { date_of_birth: '01/01/2015' },
    { halvioPlusId: 'h' },
    'isLessThan18ForPrescreption',
  ],
  ['a minor’s session', { date_of_birth: '01/01/2015' }, { appointment: 'a' }, 'PDF: Invoice'],
  [
    'a prescription that the pharmacy has',
    known,
    { prescription: { _id: 'p', hasDispensingOrderRequest: true } },
    'DownloadWithAr',
  ],
])('%s', async (_what, patient, document, expected) => {
  be(patient);
  open(document);
  // 'DownloadWithAr' is a key and becomes the button's text; 'PDF: Invoice' is none, so it is
  // searched for as it stands.
  await screen.findByText((strings as unknown as Record<string, string>)[expected] ?? expected);
});

test('nobody is taken for unknown while their record is sealed, nor kept waiting for ever', async () => {
  // A clock that is turned on doesn't wait for the sheet's code, which comes with its first opening.
  open({ medicalReport: 'r' });
  await screen.findByRole('dialog');
  cleanup();
  // Microtasks and `performance` stay real, while timers move only when the test advances them.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'performance'] });
  try {
    be({ ...known, encrypted: true });
    open({ medicalReport: 'r' });
    await act(() => jest.advanceTimersByTimeAsync(5000));
    // After 5 seconds the sealed record must not yet lead to the question; after 10 in all it
    // must. The limit itself may lie anywhere between.
    expect(screen.queryByText(strings.checkIdentityMessage)).toBeNull();
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(screen.getByText(strings.checkIdentityMessage)).toBeTruthy();
  } finally {
    // In `finally`, so that a failed expectation doesn't leave later tests with a clock that
    // stands still.
    jest.useRealTimers();
  }
});

test('nobody is asked twice who they are, though the identity service knows no English name', async () => {
  // The answer counts as a success, with status 200, but carries only an Arabic first name. The
  // flow must still reach the choice of language and the document after one round of questions.
  await service.fail({ path: 'identity/api/v2/verify', status: 200, body: { first_name_ar: 'نورة' } });
  be({ nationalId: '' });
  open({ prescription: { _id: 'p', hasDispensingOrderRequest: true } });
  await press(strings.verify);
  await press(strings.continue);
  const number = await screen.findByLabelText(strings.idNumber, { selector: 'input' });
  fireEvent.change(number, { target: { value: '1087654321' } });
  await press(strings.continue);
  fireEvent.click(screen.getByRole('option', { name: '1991' }));
  await press(strings.continue);
  await press(strings.DownloadWithEn);
  await screen.findByText('PDF: Prescription');
});

test('a prescription that was sent from elsewhere meanwhile is not offered to the pharmacy again', async () => {
  be(known);
  const { data } = await GetPrescriptionsAPI();
  const { _id } = data.find(({ dispensingOrder }) => dispensingOrder)!;
  // Only the `_id` is passed on, though the service knows of an order. The sheet therefore starts
  // as if there were none, and the check on pressing the pharmacy option has to find it.
  open({ prescription: { _id } });
  const pharmacy = await screen.findByText(strings.durezarPharmacy);
  act(() => pharmacy.click());
  await screen.findByText(strings.prescriptionAtPharmacy);
  expect(screen.queryByText(strings.prescriptionType)).toBeNull();
});

// Opening makes the first download, which fails. The first press fetches again but can't save; the
// second press saves what is already there, so the count ends at 2 rather than 3.
test('each press says how it ended, and a failed document can be fetched again', async () => {
  be(known);
  jest.mocked(download).mockRejectedValueOnce(new Error('broken off'));
  open({ medicalReport: 'r' });
  await screen.findByText(strings.documentNotLoaded);
  jest.mocked(keepFile).mockRejectedValueOnce(new Error('no room'));
  await press(strings.downloadNow);
  await screen.findByText(strings.someThingWentWrong);
  await press(strings.downloadNow);
  await screen.findByText(strings.savedSuccess);
  await waitFor(() => expect(screen.queryByText(strings.someThingWentWrong)).toBeNull());
  expect(download).toHaveBeenCalledTimes(2);
});
