export type ApplePayRequest = {
  merchantIdentifier: string;
  supportedNetworks: ('visa' | 'mastercard' | 'amex' | 'mada')[];
  countryCode: string;
  currencyCode: string;
  /** The last item is the sum that is paid; amounts are decimal texts such as "60.5". */
  paymentSummaryItems: { label: string; amount: string }[];
};

export type ApplePayment = {
  /** For the server alone; it belongs in no log and no report. */
  token: Record<string, unknown>;
  /**
   * Ends the phone's sheet with a tick or a failure, and resolves once it has gone: no window can open before. It waits
   * about half a minute, so answer at the server's first reply.
   */
  finish: (isAccepted: boolean) => Promise<void>;
};

/** What each platform provides. */
export type ApplePayService = {
  canPay: () => Promise<boolean>;
  ask: (request: ApplePayRequest) => Promise<ApplePayment | null>;
};
