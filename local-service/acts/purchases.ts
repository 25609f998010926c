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

/** On these, verified citizens pay tax too. */
const ALWAYS_TAXED: TransactionKind[] = ['event', 'course', 'plus'];

/** How everything is bought: priced with what the patient has chosen at checkout, then paid. */
export function purchases(service: Service) {
  const { data } = service;
  const { referralUsed } = data(walletData);
  const pay = till(service);

  /** Verified citizens pay no tax. An order of tests says itself whether its patient is one. */
  const isTaxed = (kind: TransactionKind, { patient, body }: Request) =>
    ALWAYS_TAXED.includes(kind) ||
    !(kind === 'laboratory' ? body.nationalIdVerified : patient.nationalIdVerified);

  return function buy(request: Request, { cost, onPaid, ...bill }: Purchase) {
    const { patient, body, language } = request;
    if (body.promocode && !codeOf(data, patient, body.promocode)) {
      fail(400, { err: { errors: [{ msg: NO_SUCH_CODE[language] }] } });
    }
    const { total, redeemed } = dueOf(data, patient, body, cost, isTaxed(bill.kind, request));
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
