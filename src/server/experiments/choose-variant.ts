import { type PatientUser, store } from '@/foundation/store';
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
  /** What whoever would have to wait sees for this once, if not the first one. */
  otherwise?: Variant;
};

/** Each variant after the one before it, and the first after the last or after what is none of them. */
export const inTurn =
  <Variant extends string>(...variants: [Variant, ...Variant[]]) =>
  (last: string | null): Variant =>
    variants[(variants.indexOf(last as Variant) + 1) % variants.length]!;

/** An experiment is not worth more of anybody's time. */
const PATIENCE = 2000;

const signedInPatient = (): PatientUser | undefined => store.getState().auth.user?.user;

/**
 * Which variant of an experiment the patient sees: always the same one, given at the first visit. A guest, and whoever
 * would have to wait for the database, gets the first variant for this once.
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
  const limit = new Promise<undefined>((resolve) => void setTimeout(resolve, PATIENCE));
  const last = await Promise.race([readSwitch().catch(() => undefined), limit]);
  if (last === undefined || signedInPatient()?.id !== patient.id) return otherwise;

  const variant = after(last);
  // Nobody waits for these: at worst the next visit chooses again.
  setValue(node, variant).catch(() => {});
  savePatient({ [field]: variant }).catch(() => {});
  return variant;
}
