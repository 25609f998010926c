import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';

type Sent = { id: string };

interface Asking<Payment extends Sent> {
  /** Payments for the same thing that were sent and aren't known to be paid, as `sentPayments` keeps them. */
  payments: {
    all: () => Payment[];
    /** Asks the bank, and gives those that may still be paid by themselves. */
    findUnsettled: () => Promise<Payment[]>;
    change: (id: string, change: { state: 'over' }) => void;
  };
  /** Where the patient can look. */
  place: string;
  /** What was sent before, beside which the patient wants to pay all the same. */
  known?: Payment[];
  /** Whether the patient has paid or left in the meantime. */
  isOver: () => boolean;
  /** Called in place of paying: an earlier payment has arrived. */
  onPaid: () => void;
  /** The patient was warned and pays all the same: `known` of the next try. */
  onPayAgain: (known: Payment[]) => void;
}

const isIn = (payments: Sent[] | undefined, { id }: Sent) => payments?.some((one) => one.id === id);

/**
 * Whether nothing that was sent before can be paid beside what is to be sent now. The bank is asked first, and then the
 * patient.
 */
export async function isEarlierSettled<Payment extends Sent>(asking: Asking<Payment>): Promise<boolean> {
  const { payments, known, place } = asking;
  const before = known ?? payments.all();
  const unsettled = await payments.findUnsettled();
  if (asking.isOver()) return false;
  const earlier = payments.all();
  // What is kept no longer has been paid: while the question was open, or at this very look.
  if (before.some((sent) => !isIn(earlier, sent))) {
    asking.onPaid();
    return false;
  }
  if (unsettled.some((sent) => !isIn(known, sent))) {
    showAlert(strings.payTwice, strings.payTwiceHint(place), [
      { text: strings.dontPay, style: 'cancel' },
      { text: strings.payAgain, style: 'destructive', onPress: () => asking.onPayAgain(earlier) },
    ]);
    return false;
  }
  for (const { id } of unsettled) payments.change(id, { state: 'over' });
  return true;
}
