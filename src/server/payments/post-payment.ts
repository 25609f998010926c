import { strings } from '@/foundation/strings';
import { asList, asRecord, asText } from '@/server/app-types';
import { http } from '@/server/client';
import { errorText, isUncertain, replyOf, RequestError } from '@/server/failures';

/** Why a payment failed. The request isn't kept, since it has tokens, identity numbers and complaints. */
export class PurchaseFailure extends RequestError {
  readonly status?: number;
  /** If true, it must not be called failed, nor be sent again by itself. */
  readonly isUncertain: boolean;

  constructor(failure: unknown) {
    super(errorText(failure));
    this.status = replyOf(failure)?.status;
    this.isUncertain = isUncertain(failure);
  }
}

/** Sends a request that takes money, once: it is never repeated by itself. Gives the reply's body. */
export async function postPayment(address: string, body: object, apiversion?: string): Promise<unknown> {
  const config = apiversion ? { headers: { apiversion } } : undefined;
  try {
    return (await http.post<unknown>(address, body, config)).data;
  } catch (failure) {
    throw new PurchaseFailure(failure);
  }
}

/** What the servers write in place of a payment page when nothing is left to pay. */
const NOTHING_TO_PAY = ['halvio Wallet', 'free_promocode'];
/** With these nothing was charged anywhere. The other text above means that the wallet has paid. */
const FREE = ['free_promocode', 'free_event'];

type Rule = {
  isPaid: (reply: Record<string, unknown>) => boolean;
  /** Whether a `message` in a successful reply means a refusal. */
  refusesByMessage?: true;
};

const byStatus: Rule['isPaid'] = ({ appointment }) => asRecord(appointment).appointment_status === 'is-paid';
const byLink: Rule['isPaid'] = ({ link }) => NOTHING_TO_PAY.includes(String(link));

/** Each kind of purchase says in its own way that it is paid. */
const rules = {
  session: { isPaid: (reply) => byStatus(reply) || byLink(reply) },
  event: {
    isPaid: (reply) => byLink(reply) || reply.link === 'free_event' || reply.link === null,
    refusesByMessage: true,
  },
  /** Laboratory orders, courses, memberships, money for the wallet. */
  order: { isPaid: ({ isPaid }) => isPaid === true, refusesByMessage: true },
} satisfies Record<string, Rule>;

export type ReplyKind = keyof typeof rules;

/** What the server's reply says about a payment that was sent. */
export type PaymentOutcome = {
  /** The appointment that was booked. Empty or missing if the reply doesn't say it. */
  appointmentId?: string;
  programSubscriptionId?: string;
} &
  /** `isFree`: the server has charged nothing, even if the app had computed a price. */
  (
    | { state: 'paid'; isFree?: boolean }
    /** The patient pays on the page. If `paymentId` is empty, the database won't tell how that ends. */
    | { state: 'page'; link: string; paymentId: string }
    /** There is no page to open, and the bank is still confirming. */
    | { state: 'waiting'; paymentId: string }
    | { state: 'refused'; reason: 'insufficient-funds' | 'no-instalments' | 'message'; message: string }
    /** It may have been paid, so it must not be called failed, nor be sent again by itself. */
    | { state: 'unclear' }
  );

/** The appointment comes as an id, as a list of ids or as a record. */
function appointmentIdOf(appointment: unknown): string {
  const first = Array.isArray(appointment) ? appointment[0] : appointment;
  const { id, _id } = asRecord(first);
  return asText(first) || asText(id) || asText(_id);
}

function instalmentsPage(reply: Record<string, unknown>): string {
  const { installments } = asRecord(reply.available_products);
  return asText(asRecord(asList(installments, asRecord)[0]).web_url);
}

/** Turns the reply to a purchase into its outcome. Not for gifts of money: their `message` is a success. */
export function readPurchase(kind: ReplyKind, body: unknown, method?: string): PaymentOutcome {
  const reply = asRecord(body);
  const rule: Rule = rules[kind];
  const bought = {
    appointmentId: appointmentIdOf(reply.appointment),
    programSubscriptionId: asText(reply.programSubscriptionId),
  };
  const message = asText(reply.message);
  if (body === 'Insufficient funds' || message === 'Insufficient funds') {
    return { ...bought, state: 'refused', reason: 'insufficient-funds', message: strings.insufficientFunds };
  }
  if (message && rule.refusesByMessage) return { ...bought, state: 'refused', reason: 'message', message };
  if (rule.isPaid(reply)) return { ...bought, state: 'paid', isFree: FREE.includes(String(reply.link)) };

  const page = byLink(reply) ? '' : asText(reply.link);
  const link = method === 'tabby' ? instalmentsPage(reply) : page;
  const paymentId = asText(reply.paymentId);
  if (link) return { ...bought, state: 'page', link, paymentId };
  if (method === 'tabby') {
    const refusal = { reason: 'no-instalments', message: strings.installmentsUnavailable } as const;
    return { ...bought, state: 'refused', ...refusal };
  }
  return paymentId ? { ...bought, state: 'waiting', paymentId } : { ...bought, state: 'unclear' };
}
