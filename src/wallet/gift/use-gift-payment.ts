import { useEffect, useRef } from 'react';
import { report } from '@/foundation/analytics';
import { giftEvents } from '@/foundation/analytics/events/wallet';
import { patientId } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { asRecord, asText } from '@/server/app-types';
import { type PaymentOutcome, prepareApplePayData, sentPayments, usePayment } from '@/server/payments';
import { SENT_GIFTS } from '@/server/payments/kept-under';
import { type GiftPaymentMethod, readGiftCredit, refreshWallet, useSendGift } from '@/server/wallet';
import { withAccount } from '@/shared/guest-step';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReceiverData } from './receiver';

/** What is paid. It doesn't change any more once the payment sheet has opened. */
export type Gift = { receiverData: ReceiverData; hideName: boolean };

/** What is stored and reported of a gift, which doesn't name the receiver. */
type GiftReceipt = Parameters<typeof giftEvents.paid>[0];

/** Gifts that were sent and aren't known to be paid. */
export const sentGifts = sentPayments<GiftReceipt>({
  storedAs: SENT_GIFTS,
  node: 'patientWalletCredit',
  read: readGiftCredit,
  usualTime: 30_000,
  refresh: () => void refreshWallet(),
  onPaid: (receipt) => report(giftEvents.paid, receipt),
  words: () => ({ paid: strings.giftSent, late: strings.giftOnItsWay }),
});

const NOT_ENOUGH = 'Insufficient funds';

/** Reads the server's reply to a gift. Unlike in the reply to a purchase, a `message` means success. */
export function readGiftReply(body: unknown): PaymentOutcome {
  const reply = asRecord(body);
  if (body === NOT_ENOUGH || reply.message === NOT_ENOUGH) {
    return { state: 'refused', reason: 'insufficient-funds', message: strings.insufficientFunds };
  }
  const link = asText(reply.link);
  const paymentId = asText(reply.paymentId);
  if (link) return { state: 'page', link, paymentId };
  if (isKey(paymentId)) return { state: 'waiting', paymentId };
  // HTML isn't an answer of our server, but for instance the page of a hotel's network.
  return paymentId || (typeof body === 'string' && /^\s*</.test(body))
    ? { state: 'unclear' }
    : { state: 'paid' };
}

/**
 * Pays for gifts, one after the other, in a sheet over the screen that sends them. `onSent` gets the receiver
 * and amount of the gift that has arrived, which may be an earlier one.
 */
export function useGiftPayment(onSent: (receiver: ReceiverData) => void) {
  const sheet = useSheet<Gift>();
  const sendGift = useSendGift();
  const payment = usePayment(sentGifts);
  // The gift can arrive long after the press, when the form has another one.
  const latestOnSent = useRef(onSent);
  useEffect(() => {
    latestOnSent.current = onSent;
  });

  function submit(paymentMethod: GiftPaymentMethod) {
    if (!patientId()) return withAccount(() => {});
    const { receiverData, hideName } = sheet.value;
    const { mobileNumber, countryCode, amount } = receiverData;
    const isWalletUsed = paymentMethod === 'WALLET';
    void payment.pay(() => ({
      receipt: { amount, isWalletUsed, method: isWalletUsed ? 'CREDIT' : paymentMethod },
      askApplePay:
        paymentMethod === 'APPLE_PAY' ? () => prepareApplePayData(0, Number(amount), false) : undefined,
      async send(applePaymentToken) {
        const { data } = await sendGift.mutateAsync({
          paymentMethod,
          receiverPhone: mobileNumber,
          countryCode,
          amount,
          hidePatientName: hideName,
          applePaymentToken,
        });
        return readGiftReply(data);
      },
      onPaid() {
        sheet.close();
        latestOnSent.current(receiverData);
      },
    }));
  }

  return {
    payment,
    /** Opens the payment sheet. */
    start(gift: Gift) {
      payment.startAnew();
      sheet.open(gift);
    },
    submit,
    sheet,
    /** `isGivenUp`: the patient has cancelled on the bank's page itself. */
    close(isGivenUp = false) {
      sheet.close();
      // The bank may refuse before its page reports the cancelling that was the reason for it.
      if (isGivenUp && payment.error) payment.closeError();
      else if (payment.paymentLink && !payment.error) void payment.closePage(isGivenUp);
    },
    /** Leads back to the choice of a method, if one can still be chosen. */
    closeError() {
      payment.closeError();
      if (payment.isUncertain) sheet.close();
    },
  };
}

export type GiftPayment = ReturnType<typeof useGiftPayment>;
