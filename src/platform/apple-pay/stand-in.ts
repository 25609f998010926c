import { showAlert } from '../alert';
import { type ApplePayment, type ApplePayService } from './types';

const payment: ApplePayment = {
  token: { version: 'EC_v1', data: 'local', signature: 'local', header: { transactionId: 'local' } },
  finish: async () => {},
};

/** Asks in place of the phone's sheet, in builds that charge nothing. */
export const standIn: ApplePayService = {
  canPay: async () => true,
  ask: ({ paymentSummaryItems, currencyCode }) =>
    new Promise((resolve) => {
      const items = paymentSummaryItems.map(({ label, amount }) => `${label}: ${amount} ${currencyCode}`);
      showAlert('Apple Pay', items.join('\n'), [
        { text: 'Cancel', style: 'cancel', onPress: () => resolve(null) },
        { text: 'Pay', onPress: () => resolve(payment) },
      ]);
    }),
};
