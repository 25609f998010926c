import { useClock } from '@/foundation/clock';
import { type AuthSession, useAppSelector } from '@/foundation/store';
import { checkIfUserLessThan18year } from '@/server/session';

const FIELDS = ['nationalId', 'fullName', 'fullNameEn', 'date_of_birth'] as const;

type OwnIdentity = Record<(typeof FIELDS)[number], string>;

/** What the patient's record holds is sealed until this device has the patient's keys. */
const isSealed = (session: AuthSession | null) =>
  Boolean(session?.user?.encrypted) && !session?.dataDecryptedLocally;

/**
 * The signed-in patient's identity as text that can be shown and checked; a field that wasn't given is empty.
 * Nothing while it can't be read yet: then wait, and don't take the patient for one without a birth date.
 */
export function useOwnIdentity(): OwnIdentity | undefined {
  const session = useAppSelector((state) => state.auth.user);
  if (isSealed(session)) return undefined;
  return Object.fromEntries(FIELDS.map((name) => [name, session?.user?.[name] ?? ''])) as OwnIdentity;
}

/** Whether the patient is a minor, who needs a guardian. Nothing while the birth date can't be read yet. */
export function useIsUnder18(): boolean | undefined {
  const birthDate = useOwnIdentity()?.date_of_birth;
  const isMinor = useClock(() => checkIfUserLessThan18year(birthDate));
  return birthDate === undefined ? undefined : isMinor;
}

/** The same as insurers ask it. They are told nothing while it isn't known. */
export function useIsAdult(): boolean | undefined {
  const isUnder18 = useIsUnder18();
  return isUnder18 === undefined ? undefined : !isUnder18;
}
