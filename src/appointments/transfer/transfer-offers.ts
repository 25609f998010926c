import { type TransferModelEntry } from '@/foundation/store/slices/transfer-appointment';
import { asRecord, asText } from '@/server/app-types';

/** The offers that wait for an answer, in the order of the database. */
export function readOffers(node: unknown): TransferModelEntry[] {
  const entries = typeof node === 'object' && node !== null ? Object.values(node) : [];
  return entries.flatMap((value, at) => {
    const { active, transferDate, appointmentId, consultant, oldConsultant } = asRecord(value);
    const id = asText(asRecord(consultant).id);
    if (active !== true || !appointmentId || !id) return [];
    const date = typeof transferDate === 'string' || typeof transferDate === 'number' ? transferDate : at;
    return {
      active,
      transferDate: date,
      appointmentId: asText(appointmentId),
      consultant: { id },
      oldConsultant: asText(oldConsultant) || undefined,
    };
  });
}

type Dated = Pick<TransferModelEntry, 'transferDate'>;

export const newestOf = <Entry extends Dated>(offers: readonly Entry[]): Entry | undefined =>
  offers.toSorted((a, b) =>
    b.transferDate! > a.transferDate! ? 1 : b.transferDate! < a.transferDate! ? -1 : 0,
  )[0];

/** Tells one offer from another, also when the same session moves once more. */
export const offerKey = ({ appointmentId, consultant, transferDate }: Partial<TransferModelEntry>) =>
  appointmentId ? [appointmentId, consultant?.id, transferDate].join(' ') : '';
