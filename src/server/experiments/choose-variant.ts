import { notePatient, pause, signedInPatient } from '@/foundation/here';
import { readOnce, setValue } from '@/platform/realtime';
import { savePatient } from '@/server/patient';
import { signInToFirebase } from '@/server/realtime';

type Experiment<Variant extends string> = {
  /** The field of the patient's record that keeps the variant. */
  field: 'autoMatchFlow' | 'bookingInstantFlow' | 'halvioPlusFlow' | 'sessionsFlowType';
  /** The node in the database that holds the variant given last. */
  node: string;
  /** The next variant after the last one given. After `null` it is the first. */
  after: (last: string | null) => Variant;
  /** The variant for this visit if the database takes too long; the first one if missing. */
  otherwise?: Variant;
};

/** Gives the variants in turn. The first one follows the last, and any text that is no variant. */
export const variantsInTurn =
  <Variant extends string>(...variants: [Variant, ...Variant[]]) =>
  (last: string | null): Variant =>
    variants[(variants.indexOf(last as Variant) + 1) % variants.length]!;

/** Milliseconds that the patient waits for the database at most. */
const PATIENCE = 2000;

/**
 * Which variant of an experiment the patient sees. They get it at the first visit and keep it. Guests get the
 * first variant, and so does a patient, for this visit, if the database takes too long.
 */
export async function chooseVariant<Variant extends string>(
  experiment: Experiment<Variant>,
): Promise<Variant> {
  const { field, node, after, otherwise = after(null) } = experiment;
  const patient = signedInPatient();
  if (!patient?.id) return after(null);
  const given = patient[field];
  if (given) return given as Variant;

  const readSwitch = async () => {
    await signInToFirebase(patient.id);
    return readOnce<string>(node);
  };
  const isSamePatient = notePatient();
  const last = await Promise.race([readSwitch().catch(() => undefined), pause(PATIENCE)]);
  if (last === undefined || !isSamePatient()) return otherwise;

  const variant = after(last);
  // The screen doesn't wait for these. If they fail, the next visit chooses again.
  setValue(node, variant).catch(() => {});
  savePatient({ [field]: variant }).catch(() => {});
  return variant;
}
