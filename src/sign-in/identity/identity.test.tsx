import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { PaymentContext } from '@/checkout/payment-context';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { sheetsAreGone } from '@/sign-in/testing';
import { renderIn } from '@/ui-kit/testing';
import { getMonths, getYears } from './birth-date-parts';
import { validateFullName, verifyIdNumber, editIdNumber } from './checks';
import { VerifyIdModal as CheckoutVerifyIdModal } from './checkout/VerifyIdModal';
import { VerifyIdModalV2 } from './VerifyIdModalV2';
import { VerifyIdModal } from './VerifyIdModal';

type VerifyIdModalProps = ComponentProps<typeof VerifyIdModal>;

const service = signedInService();

/** Found by a selector. Among the hundred years of a wheel, a search by role takes a second. */
const find = (kind: string, name: string) =>
  [...document.querySelectorAll<HTMLInputElement>(kind)].find(
    (element) => (element.getAttribute('aria-label') ?? element.textContent) === name,
  )!;
/** Presses the button that can be reached. The pages beside the shown one have buttons too. */
const press = (name: string) => fireEvent.click(find(':not([inert] *) > button', name));
const enter = (field: string, value: string) => fireEvent.change(find('input', field), { target: { value } });
const value = (field: string) => find('input', field).value;
const isEnabled = (name: string) => !find('button', name).disabled;
const wheel = (name: string) => find('[role="listbox"]', name);
/** Turns a wheel by keys, and gives what all wheels show then. */
const turn = (name: string, ...keys: string[]) => {
  keys.forEach((key) => fireEvent.keyDown(wheel(name), { key }));
  return ['Day', 'Month', 'Year'].map(
    (each) => wheel(each).querySelector('[aria-selected="true"]')?.textContent,
  );
};
const chosenDate = () => screen.getByText(/^Your date of birth is/).textContent!.slice(-10);
const untilThere = (text: string) => screen.findByText(text);

test.each([
  ['isSaudi', '1012345678', true],
  ['isSaudi', '2012345678', false],
  ['isSaudi', '101234567', false],
  ['inSaudi', '2012345678', true],
  ['none', '7', true],
  ['none', '', false],
  [null, '1012345678', false],
] as const)('%s: the number %s', (mode, number, isValid) => {
  expect(verifyIdNumber(mode, number)).toBe(isValid);
});

test.each([
  ['Ana  Silveira', true],
  ['نورة القحطاني', true],
  ['Ana', false],
  ['Ana S', false],
  ['Ana Abcdefghijklm', false],
])('the name %s', (name, isValid) => expect(validateFullName(name)).toBe(isValid));

test.each([
  ['12 34', '1', { digits: '1234' }],
  ['١٠۱', '1', { digits: '101' }],
  ['', '1', { digits: '' }],
  ['2', '1', 'wrong'],
  ['x', '12', 'wrong'],
  ['  ', '1', 'full'],
  ['10123456789', '1', 'full'],
  ['123456789012', undefined, { digits: '123456789012' }],
])('typed into a number field: "%s"', (text, first, result) => {
  expect(editIdNumber(text, first)).toEqual(result);
});

test('months by name, and the hundred years before this one', () => {
  expect(getMonths(false).slice(0, 2)).toEqual(['January', 'February']);
  expect(getMonths(true)[11]).toBe('ديسمبر');
  const thisYear = new Date().getFullYear();
  expect([getYears().length, getYears()[0], getYears().at(-1)]).toEqual([100, thisYear - 100, thisYear - 1]);
});

describe('the five steps', () => {
  const verify = jest.fn<Promise<void>, unknown[]>();
  const onFinishVerify = jest.fn();
  let setShow: (show: boolean) => void;
  function Host(props: Partial<VerifyIdModalProps>) {
    const [show, set] = useState(true);
    setShow = set;
    return <VerifyIdModal show={show} setShow={set} verifyIdNumber={verify} {...props} />;
  }
  beforeEach(() => {
    verify.mockReset().mockResolvedValue();
    onFinishVerify.mockReset();
  });
  const open = async (props?: Partial<VerifyIdModalProps>) => {
    renderIn('en', <Host {...props} />);
    await untilThere(strings.saudi);
  };

  test('lead a citizen past the name, and send the date that the wheels show', async () => {
    await open();
    press('Continue');
    expect(document.activeElement).toBe(find('input', strings.idNumber));
    expect(isEnabled('Continue')).toBe(false);
    enter(strings.idNumber, '2');
    expect(value(strings.idNumber)).toBe('');
    enter(strings.idNumber, '١٠١٢٣٤٥٦٧٨');
    expect(value(strings.idNumber)).toBe('1012345678');
    press('Back');
    press('Continue');
    press('Continue');
    expect(isEnabled('Continue')).toBe(false);

    // A day that the month doesn't have can't be chosen, but returns with the next month that has it.
    expect(turn('Day', 'End')).toEqual(['31', 'January', '1990']);
    expect(turn('Month', 'ArrowDown')).toEqual(['28', 'February', '1990']);
    expect(chosenDate()).toBe('28/02/1990');
    expect(turn('Year', 'ArrowDown', 'ArrowDown')).toEqual(['29', 'February', '1992']);
    expect(turn('Month', 'ArrowDown')).toEqual(['31', 'March', '1992']);
    expect(turn('Month', 'ArrowUp')).toEqual(['29', 'February', '1992']);

    press('Continue');
    press('Continue');
    await untilThere(strings.VerifiedSuccessfully);
    expect(verify.mock.calls).toEqual([[true, { day: 29, month: 2, year: 1992 }, '1012345678', '']]);
  });

  test('ask everybody else for the name, and keep all entries for another attempt', async () => {
    verify.mockRejectedValueOnce({ isAxiosError: true, response: { status: 429 } });
    await open({ onFinishVerify });
    const others = find('[role="radio"]', strings.notSaudi);
    fireEvent.click(others);
    fireEvent.click(others);
    expect(isEnabled('Continue')).toBe(false);
    fireEvent.click(others);
    press('Continue');
    enter(strings.fullName2, ' ');
    expect(value(strings.fullName2)).toBe('');
    enter(strings.fullName2, 'Ana Silva');
    press('Continue');
    enter(strings.residenceID, '77');
    press('Continue');
    turn('Year', 'ArrowUp');
    press('Continue');
    await untilThere(strings.pleaseTryLater);

    press('Try again');
    ['Continue', 'Continue', 'Continue', 'Continue'].forEach(press);
    await untilThere(strings.VerifiedSuccessfully);
    expect(verify.mock.calls[1]).toEqual([false, { day: 1, month: 1, year: 1989 }, '77', 'Ana Silva']);
    press('Close');
    expect(onFinishVerify).toHaveBeenCalledTimes(1);
  });

  test('start again with the earlier entries, even if the answer comes after the sheet was closed', async () => {
    let answer = () => {};
    verify.mockReturnValue(new Promise((resolve) => (answer = resolve)));
    await open();
    press('Continue');
    enter(strings.idNumber, '1012345678');
    press('Continue');
    turn('Day', 'ArrowDown');
    press('Continue');
    press('Close');
    await sheetsAreGone();
    await act(async () => answer());

    act(() => setShow(true));
    await untilThere(strings.saudi);
    press('Continue');
    expect(value(strings.idNumber)).toBe('1012345678');
    press('Continue');
    expect(turn('Day')).toEqual(['2', 'January', '1990']);

    // The form is empty for another kind of person.
    press('Back');
    press('Back');
    fireEvent.click(find('[role="radio"]', strings.inSaudi));
    press('Continue');
    expect(value(strings.idNumber)).toBe('');
    expect(turn('Day')).toEqual(['1', 'January', '1990']);
  });
});

test('checkout: a failure empties the form, and a success exempts from VAT', async () => {
  function Checkout() {
    const [showVerifyIdModal, setShowVerifyIdModal] = useState(true);
    return (
      <PaymentContext value={{ showVerifyIdModal, setShowVerifyIdModal } as never}>
        <CheckoutVerifyIdModal />
      </PaymentContext>
    );
  }
  await service.fail({ path: '/identity/api/v2/verify', status: 429, times: 1 });
  renderIn('en', <Checkout />);
  await untilThere(strings.setYourBirthDate);
  const fill = () => {
    enter(strings.idNumber, '1012345678');
    expect(isEnabled('Verify')).toBe(false);
    turn('Year', 'ArrowDown');
    press('Verify');
  };
  fill();
  await untilThere(strings.tryAgain);
  press('Close');
  await waitFor(() => expect(value(strings.idNumber)).toBe(''));
  // The wheels are back at a date that nobody entered, so it isn't shown.
  expect(screen.queryByText(/^Your date of birth is/)).toBeNull();
  await waitFor(() => expect(screen.queryByText(strings.tryAgain)).toBeNull());

  fill();
  await untilThere(strings.vatRemovedSuccessfully);
  expect(store.getState().auth.user?.user.nationalIdVerified).toBe(true);
  press('Done');
  await sheetsAreGone();
});

test('two pages: a resident consents, and goes on from the result', async () => {
  const told: string[] = [];
  renderIn(
    'en',
    <VerifyIdModalV2
      show
      onClose={() => told.push('close')}
      onCloseAnimationFinished={() => {}}
      onComplete={() => told.push('complete')}
    />,
  );
  await untilThere(strings.DOB);
  enter(strings.nationalIdentity, '3');
  screen.getByText(strings.idNumberMessageV2);
  enter(strings.nationalIdentity, '2012345678');
  expect(screen.queryByText(strings.idNumberMessageV2)).toBeNull();
  turn('Month', 'ArrowDown');
  expect(isEnabled('Continue')).toBe(false);
  fireEvent.click(document.querySelector('[role="checkbox"]')!);

  await service.fail({ path: '/identity/api/v2/verify', status: 400, times: 1 });
  press('Continue');
  await untilThere(strings.pleaseEnsureData);
  press('Try again');
  press('Continue');
  await untilThere(strings.personalInformationVerified);
  press('Continue');
  expect(told).toEqual(['close', 'complete']);
});
