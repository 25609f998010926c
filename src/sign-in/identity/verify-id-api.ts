import { identityCipher } from '@/chat';
import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { patientId, signedInPatient } from '@/foundation/here';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { replyOf } from '@/server/failures';
import { askIdentityService, UpdatePatientProfileAPI } from '@/server/patient';
import { type BirthDate, recordDate, serviceDate } from './birth-date';

/** The names that belong to a citizen's or a resident's number; empty when the service has none. */
async function lookUpNames(nationalId: string, birthDate: BirthDate) {
  const names = await askIdentityService(nationalId, serviceDate(birthDate));
  report(signInEvents.identityChecked);
  return names;
}

/**
 * Verifies who the signed-in patient is and keeps the answer on the patient's record, sealed with the patient's own
 * keys. With `isYaqeenVerified` the identity service is asked for the names, otherwise the typed name counts. This
 * device goes on with the plain values. A failure passes as it is; then nothing has changed here.
 */
export async function verifyIdApi(
  isYaqeenVerified: boolean,
  birthDate: BirthDate,
  nationalId: string,
  typedName: string,
): Promise<void> {
  const patient = signedInPatient();
  if (!patient) throw new Error('Nobody is signed in');
  // Keys and names take their time. After a sign-out the identity would go out unsealed, or in the next one's name.
  const requireSamePatient = () => {
    if (patientId() !== patient.id) throw new Error('The patient has signed out');
  };
  const cipher = await identityCipher();
  requireSamePatient();

  const names = isYaqeenVerified
    ? await lookUpNames(nationalId, birthDate)
    : { fullName: typedName, fullNameEn: typedName };
  requireSamePatient();
  const identity = { nationalId, ...names, date_of_birth: recordDate(birthDate) };
  const flags = {
    nationalIdVerified: isYaqeenVerified && nationalId.startsWith('1'),
    isYaqeenVerified,
    saudiVerificationSelected: patient.countryCode === '966',
  };

  if (cipher) {
    const fullName = cipher.seal(names.fullName) ?? '';
    await UpdatePatientProfileAPI(patient.id, {
      nationalId: cipher.seal(nationalId),
      fullName,
      fullNameEn: isYaqeenVerified ? (cipher.seal(names.fullNameEn) ?? '') : fullName,
      date_of_birth: cipher.seal(identity.date_of_birth),
      encrypted: true,
      ...flags,
    });
  } else {
    // A record that is marked as sealed would otherwise be read as such.
    const unsealed = patient.encrypted ? { encrypted: false } : null;
    await UpdatePatientProfileAPI(patient.id, { ...identity, ...unsealed, ...flags });
  }

  const session = store.getState().auth.user;
  if (session?.user.id !== patient.id) return;
  store.dispatch({
    type: 'auth-user',
    payload: {
      ...session,
      dataDecryptedLocally: true,
      user: { ...session.user, ...identity, ...flags, encrypted: Boolean(cipher) },
    },
  });
}

/** Too many attempts have a sentence of their own; after any other failure the patient looks at what was entered. */
export const isTooOften = (failure: unknown) => replyOf(failure)?.status === 429;

export const failureText = (failure: unknown) =>
  isTooOften(failure) ? strings.pleaseTryLater : strings.pleaseEnsureData;
