import { notePatient, pause, signedInPatient } from '@/foundation/here';
import { readOnce, setValue } from '@/platform/realtime';
import { savePatient } from '@/server/patient';
import { signInToFirebase } from '@/server/realtime';

type Experiment<Variant extends string> = {
  /** Where the patient's record keeps the variant. */
  field: 'autoMatchFlow' | 'bookingInstantFlow' | 'halvioPlusFlow' | 'sessionsFlowType';
  /** The database's switch, which holds the variant that was given last. */
  node: string;
  /** The variant after that one. After nothing comes the first. */
  after: (last: string | null) => Variant;
  /** The variant for this visit when the database takes too long, if not the first one. */
  otherwise?: Variant;
};

/** Each variant after the one before it, and the first after the last or after what is none of them. */
export const variantsInTurn =
  <Variant extends string>(...variants: [Variant, ...Variant[]]) =>
  (last: string | null): Variant =>
    variants[(variants.indexOf(last as Variant) + 1) % variants.length]!;

/** Milliseconds that the patient waits for the database at most. */
const PATIENCE = 2000;

/**
 * Which variant of an experiment the patient sees: always the same one, given at the first visit. A guest gets the
 * first variant, and so does, for this visit, a patient for whom the database takes too long.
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
  // The screen doesn't wait for these. When they fail, the next visit chooses again.
  setValue(node, variant).catch(() => {});
  savePatient({ [field]: variant }).catch(() => {});
  return variant;
}
