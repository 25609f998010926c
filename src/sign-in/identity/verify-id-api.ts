import { identityCipher } from '@/chat';
import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { KSA_CODE, patientId, signedInPatient } from '@/foundation/here';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { replyOf } from '@/server/failures';
import { askIdentityService, UpdatePatientProfileAPI } from '@/server/patient';
import { type BirthDate, recordDate, serviceDate } from './birth-date-parts';

/** The names for a citizen's or a resident's number. Empty if the identity service has none. */
async function lookUpNames(nationalId: string, birthDate: BirthDate) {
  const names = await askIdentityService(nationalId, serviceDate(birthDate));
  report(signInEvents.identityChecked);
  return names;
}

/**
 * Verifies who the signed-in patient is, and stores the answer on their record, sealed with the patient's own
 * keys. With `isYaqeenVerified` the names come from the identity service, otherwise the typed name counts.
 * This device keeps the readable values. Failures pass unchanged, and then nothing has changed here.
 */
export async function verifyIdApi(
  isYaqeenVerified: boolean,
  birthDate: BirthDate,
  nationalId: string,
  typedName: string,
): Promise<void> {
  const patient = signedInPatient();
  if (!patient) throw new Error('Nobody is signed in');
  // Keys and names take time. After a sign-out the identity would go out unsealed, or for the next patient.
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
    saudiVerificationSelected: patient.countryCode === KSA_CODE,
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
    // If the record were still marked as sealed, the plain values couldn't be read.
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

/** The server refused because of too many attempts. After other failures the entries have to be checked. */
export const isTooOften = (failure: unknown) => replyOf(failure)?.status === 429;

export const failureText = (failure: unknown) =>
  isTooOften(failure) ? strings.pleaseTryLater : strings.pleaseEnsureData;
