import { envConfig } from '@/foundation/env-config';
import { strings } from '@/foundation/strings';
import { sumOf } from '@/foundation/text';
import { type ApplePayment, askForApplePay, canPayWithApple } from '@/platform/apple-pay';
import { RequestError } from '@/server/failures';

/** The smallest sum that the sheet can ask for. */
const LEAST = 1;

/** Thrown before anything was sent. `errorText` gives a sentence that says what to do. */
class ApplePayUnavailableError extends RequestError {}

type ApplePayData = {
  /** A field of the purchase's request; it belongs in no log and no report. */
  applePaymentToken: ApplePayment['token'];
  /** Ends the phone's sheet. Call it at the server's first reply, not before. */
  finish: ApplePayment['finish'];
};

/**
 * Opens Apple Pay for what the wallet leaves to pay. Gives nothing if the patient closes it: that is no
 * failure, and nothing must be sent.
 */
export async function prepareApplePayData(
  balance: number,
  total: number,
  isWalletUsed: boolean,
): Promise<ApplePayData | undefined> {
  if (!(await canPayWithApple())) throw new ApplePayUnavailableError(strings.applePayUnavailable);
  const rest = isWalletUsed ? sumOf(total, -balance) : total;
  const payment = await askForApplePay({
    merchantIdentifier: envConfig.APPLE_PAY_MARCHANT_ID,
    supportedNetworks: ['visa', 'mastercard', 'amex', 'mada'],
    countryCode: 'SA',
    currencyCode: 'SAR',
    paymentSummaryItems: [{ label: 'halvio consultation', amount: String(Math.max(LEAST, rest)) }],
  });
  return payment ? { applePaymentToken: payment.token, finish: payment.finish } : undefined;
}
