import { strings } from '@/foundation/strings';
import { getAppointmentById } from '@/server/appointments';
import { checkPayment, followPayment, type PaymentState, readWalletTransaction } from '@/server/payments';
import { completePurchase, isSession, notConfirmed, refreshAfter } from './complete';
import { changeSent, forgetSent, isPatient, type SentPurchase, sentPurchases } from './sent-purchases';
import { tell, tellPaid } from './tell';

/** What the screen that sent a purchase does once it is paid. */
const endings = new Map<string, () => void>();

/** Payment, appointment and reply may all tell of it, and other tabs hear the same: it counts once. */
export function onPaid({ id, receipt, patientId }: SentPurchase) {
  if (!isPatient(patientId)) return;
  const isFirst = forgetSent(id);
  refreshAfter(receipt);
  if (isFirst) completePurchase(receipt);
  const end = endings.get(id);
  endings.delete(id);
  if (end) end();
  else if (isFirst) void tellPaid(receipt);
}

export const refusalOf = (state: PaymentState | undefined) =>
  ({ failed: strings.paymentRefused, 'insufficient-funds': strings.insufficientFunds })[state as string];

/** Only a patient who still waits for it wants to hear of a refusal. */
function tellRefusal(id: string, state: PaymentState) {
  const refusal = refusalOf(state);
  if (!refusal || sentPurchases().find((sent) => sent.id === id)?.state !== 'open') return;
  changeSent(id, { state: 'over' });
  void tell(strings.error, refusal);
}

/** Follows a purchase to its end, with or without a screen. `onEnd` takes the place of telling that it is paid. */
export function watchPayment(sent: SentPurchase, onEnd?: () => void) {
  if (onEnd) endings.set(sent.id, onEnd);
  if (!sent.paymentId) return;
  followPayment(sent.paymentId, {
    node: 'wallet-transactions',
    read: readWalletTransaction,
    purchase: sent.id,
    onPaid: () => onPaid(sent),
    tell: ({ state }) => tellRefusal(sent.id, state),
  });
}

const isAppointmentPaid = (appointmentId: string) =>
  getAppointmentById(appointmentId).then(
    ({ appointment_status }) => appointment_status === 'is-paid',
    () => false,
  );

/** A connection that hangs keeps nobody waiting. */
const LONGEST_LOOK = 5000;

/** How it stands now. Payment and appointment both tell of it, and the first "paid" counts. */
async function look(sent: SentPurchase): Promise<PaymentState | undefined> {
  const byPayment = sent.paymentId ? checkPayment(sent.paymentId) : undefined;
  const byAppointment =
    sent.appointmentId && isSession(sent.receipt) ? isAppointmentPaid(sent.appointmentId) : undefined;
  const state = await new Promise<PaymentState | undefined>((done) => {
    const answers = [
      byPayment,
      byAppointment?.then((isBooked): PaymentState | undefined => (isBooked ? 'paid' : undefined)),
    ].map(async (answer) => {
      const known = await answer;
      if (known === 'paid') done(known);
      return known;
    });
    void Promise.all(answers).then(([known]) => done(known));
    setTimeout(done, LONGEST_LOOK);
  });
  if (state === 'paid') onPaid(sent);
  if (refusalOf(state)) changeSent(sent.id, { state: 'over' });
  return state;
}

const BETWEEN_LOOKS = 1500;

/** Looks until it is known what became of a purchase, or the time is over. */
export async function outcomeOf(sent: SentPurchase, within = 0): Promise<PaymentState | undefined> {
  const end = Date.now() + within;
  for (;;) {
    const state = await look(sent);
    if (state === 'paid' || refusalOf(state) || Date.now() + BETWEEN_LOOKS > end) return state;
    await new Promise((passed) => setTimeout(passed, BETWEEN_LOOKS));
  }
}

/** Another tab may be about to hear from the server. */
const REPLY_MAY_COME = 10_000;

/** After a start: what an earlier run has sent is followed on, and the patient hears how it ended. */
export function followEarlier() {
  const earlier = sentPurchases();
  for (const sent of earlier) {
    watchPayment(sent);
    if (sent.appointmentId) void look(sent);
  }
  const isEarlier = ({ id, state }: SentPurchase) =>
    state === 'sent' && earlier.some((sent) => sent.id === id);
  if (!earlier.some(isEarlier)) return;
  setTimeout(() => {
    for (const { id, receipt } of sentPurchases().filter(isEarlier)) {
      changeSent(id, { state: 'open' });
      refreshAfter(receipt);
      void tell(strings.error, notConfirmed(receipt));
    }
  }, REPLY_MAY_COME);
}
