import { type EventTable } from '../report';

type Payment = {
  /** As the patient typed it. */
  amount: string;
  isWalletUsed: boolean;
  method: 'APPLE_PAY' | 'CREDIT';
};

/** Gifts of money. Who gets one is never reported. */
export const giftEvents = {
  cardPressed: () => [
    ['engagement', 'Money Transfers Clicked'],
    ['recording', 'Money Transfers Clicked'],
    ['app', 'moneyTransfersClicked'],
    ['attribution', 'Money_Transfers_Clicked'],
  ],
  receiverContinued: () => [
    ['engagement', 'Money Transfers - Continue Clicked'],
    ['recording', 'Money Transfers - Continue Clicked'],
    ['app', 'moneyTransfersContinueClicked'],
    ['attribution', 'Money_Transfers_Continue_Clicked'],
  ],
  amountChosen: ({ amount }: Pick<Payment, 'amount'>) => {
    const properties = { 'Service type': 'Money Transfers', 'Total Cost': amount };
    return [
      ['attribution', 'Payment_Started_Service_type_Money_Transfers'],
      ['engagement', 'Payment Started', properties],
      ['recording', 'Payment Started', properties],
      ['app', 'paymentStarted', properties],
    ];
  },
  paid: ({ amount, isWalletUsed, method }: Payment) => {
    const properties = {
      'Wallet chosen': isWalletUsed,
      'Payment method': isWalletUsed ? 'halvioWallet' : method,
      'Total Cost': amount,
      'Service type': 'Money Transfers',
    };
    return [
      ['engagement', 'Payment Completed', properties],
      ['recording', 'Payment Completed', properties],
      ['app', 'paymentCompleted', properties],
    ];
  },
} satisfies EventTable;
