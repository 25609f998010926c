import { service } from './service';
import { type ApplePayRequest, type ApplePayment } from './types';

export type { ApplePayRequest, ApplePayment };

export const canPayWithApple = (): Promise<boolean> => service.canPay();

/**
 * Opens the phone's sheet. Null when the patient closes it. Once they have agreed it stays open: send the purchase
 * with the token first, then call `finish`.
 */
export const askForApplePay = (request: ApplePayRequest): Promise<ApplePayment | null> =>
  service.ask(request);
