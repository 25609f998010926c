import { type PaymentDetailsInit, type PaymentMethodData } from '@rnw-community/react-native-payments';
import { isIos } from '../device';
import { isLocalBuild } from '../local-build';
import { asSystemSheet } from '../top-layer/system-sheet';
import { none } from './none';
import { standIn } from './stand-in';
import { type ApplePayRequest, type ApplePayService } from './types';

/** Written out here: the library's type is the one for browsers, where a built-in class has this name. */
type Agreed = {
  details: { applePayToken: { paymentData: object } };
  complete(outcome: string): Promise<void>;
};
type PhoneRequest = { canMakePayment(): Promise<boolean>; show(): Promise<Agreed> };
type PhoneRequestClass = new (methods: PaymentMethodData[], details: PaymentDetailsInit) => PhoneRequest;

const library = () => import('@rnw-community/react-native-payments');

async function phoneRequest(request: ApplePayRequest) {
  const { PaymentMethodNameEnum, PaymentRequest, SupportedNetworkEnum } = await library();
  const { countryCode, currencyCode, merchantIdentifier } = request;
  const networks = {
    visa: SupportedNetworkEnum.Visa,
    mastercard: SupportedNetworkEnum.Mastercard,
    amex: SupportedNetworkEnum.Amex,
    mada: SupportedNetworkEnum.Mada,
  };
  const items = request.paymentSummaryItems.map(({ label, amount }) => ({
    label,
    amount: { currency: currencyCode, value: amount },
  }));
  const total = items.pop();
  if (!total) throw new Error('There is nothing to pay.');
  const supportedNetworks = request.supportedNetworks.map((name) => networks[name]);
  const data = { countryCode, currencyCode, merchantIdentifier, supportedNetworks };
  const PhoneRequest = PaymentRequest as unknown as PhoneRequestClass;
  return new PhoneRequest([{ supportedMethods: PaymentMethodNameEnum.ApplePay, data }], {
    displayItems: items,
    total,
  });
}

/** Milliseconds in which the sheet has slid away. Until then iPhones open no window of the app. */
const SHEET_GONE = 1000;

const isClosedByPatient = (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === 'payment_error';

const phone: ApplePayService = {
  async canPay() {
    // The phone's answer is the same for every payment, so an example will do.
    const request = await phoneRequest({
      merchantIdentifier: '',
      supportedNetworks: ['visa'],
      countryCode: 'SA',
      currencyCode: 'SAR',
      paymentSummaryItems: [{ label: 'halvio', amount: '1' }],
    });
    return request.canMakePayment().catch(() => false);
  },

  async ask(content) {
    const request = await phoneRequest(content);
    const { PaymentComplete } = await library();
    try {
      const response = await asSystemSheet(() => request.show());
      return {
        token: { ...response.details.applePayToken.paymentData },
        // If the sheet has stopped waiting by then, it has already shown the patient a failure.
        finish: (isAccepted) =>
          Promise.race([
            response.complete(isAccepted ? PaymentComplete.SUCCESS : PaymentComplete.FAIL).catch(() => {}),
            // The library gives no answer about a sheet that is closing already.
            new Promise<void>((resolve) => setTimeout(resolve, SHEET_GONE)),
          ]),
      };
    } catch (error) {
      if (isClosedByPatient(error)) return null;
      throw error;
    }
  },
};

const onIos = isLocalBuild ? standIn : phone;
export const service = isIos ? onIos : none;
