import { showAlert } from '../alert';
import { askForApplePay, canPayWithApple, type ApplePayRequest } from '.';
import { service } from './service.native';

const mockMade = jest.fn((_methods: object, _details: object) => {});
const mockShow = jest.fn();
const mockComplete = jest.fn(async (_outcome: string) => {});

jest.mock('../device', () => ({ isIos: true }));
jest.mock('../alert', () => ({ showAlert: jest.fn() }));
jest.mock('../local-build', () => ({ isLocalBuild: false }));
jest.mock('./service', () => ({ service: jest.requireActual('./stand-in').standIn }));
jest.mock('@rnw-community/react-native-payments', () => ({
  PaymentComplete: { SUCCESS: 'success', FAIL: 'fail' },
  PaymentMethodNameEnum: { ApplePay: 'apple-pay' },
  SupportedNetworkEnum: { Visa: 'visa', Mastercard: 'masterCard', Amex: 'amex', Mada: 'mada' },
  PaymentRequest: function Request(methods: object, details: object) {
    mockMade(methods, details);
    return { show: mockShow, canMakePayment: async () => true };
  },
}));

const request: ApplePayRequest = {
  merchantIdentifier: 'merchant.example',
  supportedNetworks: ['visa', 'mastercard', 'amex', 'mada'],
  countryCode: 'SA',
  currencyCode: 'SAR',
  paymentSummaryItems: [{ label: 'halvio consultation', amount: '60.5' }],
};

test('the sheet asks for the sum and stays open until the caller knows the outcome', async () => {
  const paymentData = { version: 'EC_v1', data: 'secret' };
  mockShow.mockResolvedValue({ details: { applePayToken: { paymentData } }, complete: mockComplete });
  const payment = await service.ask(request);
  expect(mockMade).toHaveBeenCalledWith(
    [
      {
        supportedMethods: 'apple-pay',
        data: {
          merchantIdentifier: 'merchant.example',
          supportedNetworks: ['visa', 'masterCard', 'amex', 'mada'],
          countryCode: 'SA',
          currencyCode: 'SAR',
        },
      },
    ],
    { displayItems: [], total: { label: 'halvio consultation', amount: { currency: 'SAR', value: '60.5' } } },
  );
  expect(payment?.token).toEqual(paymentData);
  expect(mockComplete).not.toHaveBeenCalled();

  await payment?.finish(false);
  expect(mockComplete).toHaveBeenCalledWith('fail');
  mockComplete.mockRejectedValueOnce(new Error('The sheet has gone'));
  await payment?.finish(true);
  // Without an end to this the patient would wait for ever, with the money gone.
  mockComplete.mockReturnValueOnce(new Promise(() => {}));
  await payment?.finish(true);
});

test('closing the sheet counts as an answer, anything else as a failure', async () => {
  const refusal = (code: string) => Object.assign(new Error('refused'), { code });
  mockShow.mockRejectedValueOnce(refusal('payment_error'));
  expect(await service.ask(request)).toBeNull();
  mockShow.mockRejectedValueOnce(refusal('no_view_controller'));
  await expect(service.ask(request)).rejects.toThrow('refused');
});

test('the stand-in of local builds gives a token or a cancel, whichever was pressed', async () => {
  const answer = async (text: string) => {
    const asked = askForApplePay(request);
    const [, message, buttons] = jest.mocked(showAlert).mock.lastCall!;
    expect(message).toContain('60.5 SAR');
    buttons!.find((button) => button.text === text)!.onPress!();
    return asked;
  };
  expect(await canPayWithApple()).toBe(true);
  expect(await answer('Cancel')).toBeNull();
  expect((await answer('Pay'))?.token).toBeTruthy();
});
