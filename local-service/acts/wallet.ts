import walletData, { newTransaction, signed, type Transaction, type TransactionKind } from '../data/wallet';
import { rounded } from '../data/prices';
import type { Service } from '../routing';

export const sumOf = (entries: Transaction[]) => rounded(entries.reduce((sum, one) => sum + signed(one), 0));

/** Money that comes into wallets and leaves them. */
export function wallets({ data }: Pick<Service, 'data'>) {
  const { transactions } = data(walletData);
  const own = (patient: string) => transactions.filter((one) => one.patient === patient);

  const add = (kind: TransactionKind, patient: string, more: Partial<Transaction>) => {
    const transaction = newTransaction(kind, patient, more);
    transactions.unshift(transaction);
    return transaction;
  };

  return {
    own,
    balanceOf: (patient: string) => sumOf(own(patient)),
    /** The part of the balance that is cashback. */
    cashbackOf: (patient: string) =>
      rounded(
        own(patient)
          .filter(({ reason }) => reason === 'CASHBACK')
          .reduce((sum, { remaining }) => sum + remaining, 0),
      ),
    deposit: (kind: TransactionKind, patient: string, amount: number, more: Partial<Transaction> = {}) =>
      add(kind, patient, { amount, remaining: amount, ...more }),
    /** Spends cashback first, since it expires first. */
    withdraw(kind: TransactionKind, patient: string, amount: number, more: Partial<Transaction> = {}) {
      let due = amount;
      const deposits = own(patient).filter(({ remaining, restorable }) => remaining > 0 && !restorable);
      for (const deposit of deposits.toSorted((a, b) => expiryOf(a) - expiryOf(b))) {
        const taken = Math.min(due, deposit.remaining);
        deposit.remaining = rounded(deposit.remaining - taken);
        due = rounded(due - taken);
      }
      return add(kind, patient, { amount, ...more, type: 'WITHDRAW' });
    },
  };
}

const expiryOf = ({ expiresAt }: Transaction) => (expiresAt ? Date.parse(expiresAt) : Infinity);
