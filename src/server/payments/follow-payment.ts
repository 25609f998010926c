import { useSyncExternalStore } from 'react';
import { patientId } from '@/foundation/here';
import { isKey } from '@/foundation/text';
import { onValue, readOnce } from '@/platform/realtime';
import { asRecord } from '@/server/app-types';
import { signInToFirebase } from '@/server/realtime';
import { attach } from '@/server/realtime/attached-listeners';

/** "late" means no answer within the usual time. It may still be paid, so it is followed further. */
export type PaymentStatus = 'waiting' | 'late' | 'failed' | 'insufficient-funds' | 'paid';

type FollowedPayment<Purchase = unknown> = {
  readonly id: string;
  /** What is being paid, as it was when the patient pressed. */
  readonly purchase: Purchase;
  readonly state: PaymentStatus;
  /** What the node held at the last outcome. */
  readonly value: unknown;
};

type Following<Purchase> = {
  /** The parent of the nodes that tell how payments end, each named by the payment's id. */
  node: string;
  /** What a value of the node says. Nothing while the outcome is open. */
  read: (value: unknown) => Exclude<PaymentStatus, 'waiting' | 'late'> | undefined;
  purchase: Purchase;
  /** Milliseconds until a payment without an outcome is "late". */
  usualTime?: number;
  /** Called once, whether or not a screen shows the payment. Lists are read again here. */
  onPaid: (payment: FollowedPayment<Purchase>) => void;
  /** Tells a patient who has left the screen how it ended. `state` says whether it is paid. */
  tell: (payment: FollowedPayment<Purchase>) => void;
};

/** Milliseconds. Banks ask for codes and confirmations, which takes a while. */
const USUAL_TIME = 294_000;
const TRY_AGAIN_AFTER = 5000;

type Entry = { payment: FollowedPayment; read: Following<unknown>['read']; node: string; settle: Settle };
type Settle = (value: unknown) => void;

const entries = new Map<string, Entry>();
const watchers = new Map<string, Set<() => void>>();

/** Reads how a payment by card, transfer or instalments has ended, for sessions and for the wallet. */
export function readWalletTransaction(value: unknown) {
  if (value === true) return 'paid';
  const outcomes = { SUCCESS: 'paid', FAIL: 'failed', INSUFFICIENT_FUNDS: 'insufficient-funds' } as const;
  return outcomes[asRecord(value).status as keyof typeof outcomes];
}

/**
 * Follows a payment until it is paid or the session ends, even if its screen is left. Only "paid" ends it,
 * since a refusal may still be followed by another outcome.
 */
export function followPayment<Purchase>(id: string, following: Following<Purchase>): void {
  if (entries.has(id) || !isKey(id)) return;
  const { read, node, purchase, usualTime = USUAL_TIME, onPaid, tell } = following;
  const patient = patientId();

  const change = (next: Partial<FollowedPayment>) => {
    const entry = entries.get(id);
    if (!entry) return;
    entries.set(id, { ...entry, payment: { ...entry.payment, ...next } });
    watchers.get(id)?.forEach((changed) => changed());
  };

  attach(() => {
    let stop = () => {};
    let isOver = false;
    const timer = setTimeout(() => {
      if (entries.get(id)?.payment.state === 'waiting') change({ state: 'late' });
    }, usualTime);

    const settle = (value: unknown) => {
      const state = isOver ? undefined : read(value);
      if (!state) return;
      clearTimeout(timer);
      const isWatched = Boolean(watchers.get(id)?.size);
      // After a break in the connection the last value comes again.
      const isNews = entries.get(id)?.payment.state !== state;
      change({ state, value });
      const payment = entries.get(id)!.payment as FollowedPayment<Purchase>;
      if (state === 'paid') onPaid(payment);
      if (isNews && !isWatched) tell(payment);
      if (state !== 'paid') return;
      isOver = true;
      stop();
    };
    entries.set(id, { payment: { id, purchase, state: 'waiting', value: undefined }, read, node, settle });

    const listen = () => {
      const again = () => {
        if (isOver) return;
        const next = setTimeout(listen, TRY_AGAIN_AFTER);
        stop = () => clearTimeout(next);
      };
      signInToFirebase(patient!)
        .then(() => {
          if (!isOver) stop = onValue(`${node}/${id}`, settle, again);
        })
        .catch(again);
    };
    if (patient) listen();
    return () => {
      isOver = true;
      clearTimeout(timer);
      stop();
      entries.delete(id);
    };
  });
}

/** Looks at once how a payment stands, for instance when its page is closed. */
export async function checkPayment(id: string): Promise<PaymentStatus | undefined> {
  const entry = entries.get(id);
  if (!entry || entry.payment.state === 'paid') return entry?.payment.state;
  const value = await readOnce(`${entry.node}/${id}`).catch(() => undefined);
  entry.settle(value);
  return entries.get(id)?.payment.state ?? (entry.read(value) || entry.payment.state);
}

/** The payment as it stands, for the screen that shows it. Meanwhile `tell` isn't called. */
export function useFollowedPayment<Purchase>(id: string | undefined): FollowedPayment<Purchase> | undefined {
  const watch = (changed: () => void) => {
    if (!id) return () => {};
    const screens = watchers.get(id) ?? new Set();
    watchers.set(id, screens.add(changed));
    return () => {
      screens.delete(changed);
      if (!screens.size) watchers.delete(id);
    };
  };
  const read = () => (id ? entries.get(id)?.payment : undefined);
  return useSyncExternalStore(watch, read) as FollowedPayment<Purchase> | undefined;
}
