import { strings } from '@/foundation/strings';
import { asList, asRecord, asText } from '@/server/app-types';
import { http } from '@/server/client';
import { errorText, isUncertain, replyOf, RequestError } from '@/server/failures';

/** Why a payment came to nothing. What was sent stays behind: it holds tokens, identity numbers and complaints. */
export class PurchaseFailure extends RequestError {
  readonly status?: number;
  /** The server may have done it: it must not be called failed, or be sent again unasked. */
  readonly isUncertain: boolean;

  constructor(failure: unknown) {
    super(errorText(failure));
    this.status = replyOf(failure)?.status;
    this.isUncertain = isUncertain(failure);
  }
}

/** Sends what takes money, once: it is never repeated by itself. Gives the reply's body. */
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
/** The first has taken the price from the wallet; these have taken it from nowhere. */
const FREE = ['free_promocode', 'free_event'];

type Rule = {
  isPaid: (reply: Record<string, unknown>) => boolean;
  /** A `message` in a reply that came through is a refusal. */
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

/** What becomes of a payment that was sent, by the server's reply. */
export type PaymentOutcome = {
  /** What was booked; empty or absent where the reply doesn't say it. */
  appointmentId?: string;
  programSubscriptionId?: string;
} &
  /** `isFree`: the server has charged nothing, whatever the app had worked out. */
  (
    | { state: 'paid'; isFree?: boolean }
    /** The patient pays on the page. Without a `paymentId` the database doesn't tell how that ends. */
    | { state: 'page'; link: string; paymentId: string }
    /** Nothing to open: the bank is still confirming. */
    | { state: 'waiting'; paymentId: string }
    | { state: 'refused'; reason: 'insufficient-funds' | 'no-instalments' | 'message'; message: string }
    /** It may have been paid: it must not be called failed, or be sent again unasked. */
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

/** Turns the reply of a purchase into its outcome. Money gifts aren't purchases: there a `message` is a success. */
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
