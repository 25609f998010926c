import { useClock } from '@/foundation/clock';
import { type AuthSession, useAppSelector } from '@/foundation/store';
import { checkIfUserLessThan18year } from '@/server/session';

const FIELDS = ['nationalId', 'fullName', 'fullNameEn', 'date_of_birth'] as const;

type OwnIdentity = Record<(typeof FIELDS)[number], string>;

/** The identity in the patient's record is sealed until this device has the patient's keys. */
const isSealed = (session: AuthSession | null) =>
  Boolean(session?.user?.encrypted) && !session?.dataDecryptedLocally;

/**
 * The signed-in patient's identity as readable text, with empty fields if they weren't given. Undefined while
 * it can't be read yet: wait then, since the patient may have a birth date.
 */
export function useOwnIdentity(): OwnIdentity | undefined {
  const session = useAppSelector((state) => state.auth.user);
  if (isSealed(session)) return undefined;
  return Object.fromEntries(FIELDS.map((name) => [name, session?.user?.[name] ?? ''])) as OwnIdentity;
}

/** Whether the patient is a minor, who needs a guardian. Undefined while the birth date can't be read. */
export function useIsUnder18(): boolean | undefined {
  const birthDate = useOwnIdentity()?.date_of_birth;
  const isMinor = useClock(() => checkIfUserLessThan18year(birthDate));
  return birthDate === undefined ? undefined : isMinor;
}

/** The opposite, for insurers. Undefined while it isn't known, and then they are told nothing. */
export function useIsAdult(): boolean | undefined {
  const isUnder18 = useIsUnder18();
  return isUnder18 === undefined ? undefined : !isUnder18;
}
