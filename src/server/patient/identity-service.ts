import { isStaging } from '@/foundation/constants';
import { envConfig } from '@/foundation/env-config';
import { asRecord, asText, type Fields } from '@/server/app-types';
import { http } from '@/server/client';

const NAME_PARTS = ['first_name', 'second_name', 'third_name', 'last_name'];

/** Testers have no identity card, so staging builds make up the reply for one number. */
const isTestPerson = (nationalId: string) => isStaging && nationalId === envConfig.TEST_NATIONAL_ID;
const testReply = () =>
  Object.fromEntries(NAME_PARTS.flatMap((part) => [`${part}_ar`, `${part}_en`]).map((name) => [name, name]));

async function findPerson(nationalId: string, birthDate: string): Promise<Fields> {
  if (isTestPerson(nationalId)) return testReply();
  const reply = await http.post<unknown>(`${envConfig.YAQEEN_API}api/v2/verify`, {
    national_id: nationalId,
    date_of_birth: birthDate,
  });
  return asRecord(reply.data);
}

/**
 * The names that the state's identity service has for a number and a birth date ("YYYY-MM-DD"), or empty
 * ones. It refuses a number with another birth date.
 */
export async function askIdentityService(nationalId: string, birthDate: string) {
  const person = await findPerson(nationalId, birthDate);
  const nameIn = (language: 'ar' | 'en') =>
    person.first_name_ar
      ? NAME_PARTS.map((part) => asText(person[`${part}_${language}`]))
          .filter(Boolean)
          .join(' ')
      : '';
  return { fullName: nameIn('ar'), fullNameEn: nameIn('en') };
}
