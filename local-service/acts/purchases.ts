import { fail } from '../answers';
import { codeOf, dueOf, NO_SUCH_CODE } from '../data/checkout';
import walletData, { type TransactionKind } from '../data/wallet';
import type { Text } from '../records';
import type { Request, Service } from '../routing';
import { till } from './payments';

export type Purchase = {
  cost: { cost: number; discount?: number };
  kind: TransactionKind;
  title: Text;
  invoice?: { appointment?: string; halvioPlusId?: string };
  onPaid: (total: number) => void;
  hold?: () => () => void;
};

/** Verified citizens pay tax on these too. */
const ALWAYS_TAXED: TransactionKind[] = ['event', 'course', 'plus'];

/** How everything is bought: priced with what the patient has chosen at checkout, then paid. */
export function purchases(service: Service) {
  const { data } = service;
  const { referralUsed } = data(walletData);
  const pay = till(service);

  return function buy({ patient, body, language }: Request, { cost, onPaid, ...bill }: Purchase) {
    if (body.promocode && !codeOf(data, patient, body.promocode)) {
      fail(400, { err: { errors: [{ msg: NO_SUCH_CODE[language] }] } });
    }
    const { total, redeemed } = dueOf(data, patient, body, cost, ALWAYS_TAXED.includes(bill.kind));
    return pay({
      ...bill,
      patient: patient.id,
      body,
      total,
      onPaid() {
        if (redeemed) referralUsed.set(patient.id, redeemed + (referralUsed.get(patient.id) ?? 0));
        onPaid(total);
      },
    });
  };
}
