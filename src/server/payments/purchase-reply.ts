import { strings } from '@/foundation/strings';
import { asList, asRecord, asText } from '@/server/app-types';

/** What the servers write in place of a payment page when nothing is left to pay. */
const NOTHING_TO_PAY = ['halvio Wallet', 'free_promocode'];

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

export type PurchaseKind = keyof typeof rules;

/** What a reply says beside the outcome; fields that it lacks are empty. */
type Bought = { appointmentId: string; programSubscriptionId: string };

export type PurchaseOutcome = Bought &
  (
    | { state: 'paid' }
    /** The patient pays on the page; `paymentId` is empty when nobody tells how that ends. */
    | { state: 'page'; link: string; paymentId: string }
    /** Nothing to open: the bank is still confirming. */
    | { state: 'waiting'; paymentId: string }
    | { state: 'refused'; reason: 'insufficient-funds' | 'no-instalments' | 'message'; message: string }
    /** The purchase may have been made. Nobody may call it failed, or send it again unasked. */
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
export function readPurchase(kind: PurchaseKind, body: unknown, method?: string): PurchaseOutcome {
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
  if (rule.isPaid(reply)) return { ...bought, state: 'paid' };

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
